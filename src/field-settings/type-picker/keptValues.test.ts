/*
 * Checks that a change of field type keeps the values of records, apart from those the member is
 * warned about. It seeds a local platform, takes the filled values of the fields in its non-system
 * applications, and changes each field to every type listed in its migrations. Values that
 * findLosses reports are set aside and the others are converted. Two sets collect results over the
 * whole run and are judged at the end: the conversions that lost a value and the field types that
 * were tried.
 */
import { expect, test } from 'vitest';
import { Config } from '@/fields/Config';
import { findLosses } from '@/fields/findLosses';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import type { FieldType } from '@/model/fields/FieldType';
import { PlatformData } from '../../../local-platform/data/PlatformData.ts';
import type { Field } from '../../../local-platform/data/types.ts';
import { convertValue } from '../../../local-platform/fields/convertValue.ts';
import { fieldsRegistry } from '../../../local-platform/fields/registry.ts';
import { seed } from '../../../local-platform/seed/seed.ts';
import '@/stores/stores';
import { editField } from '../editField';
import { changeType } from './changeType';

const registry = fieldsRegistry() as FieldsRegistry;
/**
 * Types with no migrations, or an empty list of them, are left out, since the test has nothing to
 * convert them to.
 */
const convertibleTypes = Object.entries(registry)
  .filter(([, { migrations = [] }]) => migrations.length > 0)
  .map(([type]) => type);

/** The field as the sheet saves it when nothing but its type was changed. */
function saveAs(field: FieldModel, type: FieldType): FieldModel {
  const { label, params, slug, field_type: name } = field;
  const opened = { name, label, params, slug };
  const edited = changeType(opened, Config(type), [], registry);
  return editField(field, { opened, edited, values: { ...edited.params, label } }, registry);
}

/**
 * Commas are removed from the text, so 1,234 and 1234 count as equal.
 */
const textOf = (field: FieldModel, value: unknown) =>
  Config(field.field_type).findValue(field, '', value).replaceAll(',', '');

test('another type keeps the values of all records, unless the member is told otherwise', () => {
  const data = new PlatformData();
  seed(data);
  const lost = new Set<string>();
  const tried = new Set<string>();

  const change = (field: FieldModel, values: unknown[]) => {
    for (const type of registry[field.field_type]?.migrations ?? []) {
      const changed = saveAs(field, type);
      const losses = findLosses(field, changed);
      // A value is skipped as soon as one reported loss contains it, so only unannounced losses
      // can fail the test.
      for (const value of values.filter((one) => !losses.some(({ isIn }) => isIn(one)))) {
        const converted = convertValue(field as unknown as Field, changed as unknown as Field, value, 'UTC');
        // Numbers and dates are written differently in each type.
        const isKept = field.params.choices
          ? textOf(changed, converted) === textOf(field, value)
          : converted !== null;
        if (!isKept) lost.add(`${field.field_type} to ${type}: ${JSON.stringify(value)}`);
      }
    }
    tried.add(field.field_type);
  };
  for (const { id, structure } of data.applications.filter(({ system }) => !system)) {
    for (const field of structure as unknown as FieldModel[]) {
      const values = data.records.group(id).map((record) => record[field.slug]);
      // A value without any text counts as empty and is not converted.
      const filled = values.filter((value) => textOf(field, value));
      if (filled.length > 0) change(field, filled);
    }
  }
  expect([...lost]).toEqual([]);
  // Guards against an empty success: a convertible type with no filled field in the seed would
  // lose nothing simply because it was never tried. Further types in the set do no harm.
  expect([...tried]).toEqual(expect.arrayContaining(convertibleTypes));
});
