/*
 * Answers for a field whose value comes from another field: each function takes the value to the
 * configuration of the target's type and returns a text. That configuration comes from
 * `targetConfig`, which gives `TextFieldConfig` until `provideConfig` has run.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { getTargetField } from '@/model/fields/nestedFields';
import type { FieldStores } from './FieldConfig';
import { getFoundText } from './getFoundText';
import { plainText } from './readValue';
import { targetConfig } from './targetConfig';

// Shared by lookup, rollup and formula fields, which delegate to the configuration of their target's type.

export function getTargetText(
  field: FieldModel,
  fallback: string,
  value: unknown,
  stores: FieldStores | undefined,
  applicationId: string | undefined,
): string {
  const target = getTargetField(field);
  const config = targetConfig(target?.field_type);
  // The function is called without its object, so a configuration's `getStringValue` and
  // `getValue` cannot rely on `this`.
  const getText = config.getStringValue ?? config.getValue;
  // Without a target the field itself is passed on. An empty result also gives the fallback,
  // because of `||`.
  return getText(target ?? field, fallback, value, stores, applicationId) || fallback;
}

export function getTargetTitle(
  field: FieldModel,
  value: unknown,
  stores?: FieldStores,
  applicationId?: string,
): string {
  const target = getTargetField(field);
  // Only null and undefined stop here; 0, false and an empty string still reach the target's
  // configuration.
  if (!target || value == null) return '';
  return targetConfig(target.field_type).recordTitle(target, value, stores, applicationId);
}

export function getTargetSpotlight(
  field: FieldModel,
  conditionValue: unknown,
  stores?: FieldStores,
  applicationId?: string,
): string {
  const target = getTargetField(field);
  if (!target) return '';
  const { spotlightValue } = targetConfig(target.field_type);
  // Unlike `||`, `??` keeps an empty string from `spotlightValue`; the plain text serves only
  // types that lack the function or return nothing.
  return spotlightValue?.(target, conditionValue, stores, applicationId) ?? plainText(conditionValue);
}

/** All that the report's search finds a target's value by. */
export function getFoundTarget(
  target: FieldModel | null | undefined,
  value: unknown,
  stores: FieldStores | undefined,
  applicationId: string | undefined,
): string {
  if (!target || value == null) return '';
  return getFoundText(targetConfig(target.field_type), target, value, stores, applicationId);
}
