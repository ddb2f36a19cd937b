import type { FieldType } from '@/model/fields/FieldType';
import { TextFieldConfig } from './configs/TextFieldConfig';
import type { FieldConfig } from './FieldConfig';

type ConfigLookup = (type: FieldType | undefined) => FieldConfig;

let configOf: ConfigLookup = () => TextFieldConfig;

/** `Config` for the records that stand in the registry themselves and cannot import it. */
export function targetConfig(type: FieldType | undefined): FieldConfig {
  return configOf(type);
}

/** The registry hands itself in here when it loads. */
export function provideConfig(lookup: ConfigLookup): void {
  configOf = lookup;
}
