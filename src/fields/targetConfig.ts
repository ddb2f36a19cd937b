import type { FieldType } from '@/model/fields/FieldType';
import { TextFieldConfig } from './configs/TextFieldConfig';
import type { FieldConfig } from './FieldConfig';

type ConfigLookup = (type: FieldType | undefined) => FieldConfig;

let configOf: ConfigLookup = () => TextFieldConfig;

/** Like `Config`, for field configurations, which cannot import `Config.ts` because it imports them. */
export function targetConfig(type: FieldType | undefined): FieldConfig {
  return configOf(type);
}

/** Called by `Config.ts` when it is loaded. */
export function provideConfig(lookup: ConfigLookup): void {
  configOf = lookup;
}
