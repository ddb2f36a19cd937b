/*
 * Checks the values sent for a record against the settings of their fields. validateValues
 * collects the first problem of each field and throws them together, so a form can mark all of
 * them at once. Being empty and being taken are decided by isEmptyValue and isTaken, which are
 * exported for use elsewhere.
 */
import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Field } from '../data/types.ts';
import { invalid } from '../server/HttpError.ts';

interface Check {
  data: PlatformData;
  application: Application;
  values: { [slug: string]: unknown };
  /**
   * The record being changed, which may keep its own unique values; null leaves no record out of
   * the comparison.
   */
  recordId: string | null;
  skipped?: string[];
}

/** Throws a validation error with a message for each invalid field. */
export function validateValues({ data, application, values, recordId, skipped = [] }: Check) {
  const errors: { [slug: string]: string[] } = {};
  for (const field of application.structure) {
    // Fields that were not sent are not checked, so a change of one field passes even if a
    // required one is empty.
    if (!(field.slug in values) || skipped.includes(field.slug)) continue;
    const message = problemWith(data, application, field, values[field.slug], recordId);
    if (message) errors[field.slug] = [message];
  }
  if (Object.keys(errors).length > 0) invalid(errors);
}

function problemWith(
  data: PlatformData,
  application: Application,
  field: Field,
  value: unknown,
  recordId: string | null,
) {
  const { required, unique, max_length, choices, is_auto_generated } = field.params;
  if (is_auto_generated === true) return undefined;
  if (required === true && isEmptyValue(value)) return 'This field is required.';
  // From here on the value is not empty, so an optional field may be cleared whatever its other
  // rules are.
  if (isEmptyValue(value)) return undefined;
  // Without a max_length the number is NaN and the comparison false, so there is no limit; 0 means
  // none either.
  if (typeof value === 'string' && Number(max_length) > 0 && value.length > Number(max_length)) {
    return `Ensure this field has no more than ${Number(max_length)} characters.`;
  }
  // The members' own table also holds words that are no choices, such as hobbies.
  const chosen = application.system ? [] : chosenIn(field, value).filter((id) => id !== '');
  const unknown = chosen.find(
    (id) => Array.isArray(choices) && !choices.some((choice) => choice.value === id),
  );
  if (unknown !== undefined) return `"${String(unknown)}" is not a valid choice.`;
  if (unique === true && isTaken(data, application, field.slug, value, recordId)) {
    return 'A record with this value already exists.';
  }
  return undefined;
}

/** The ids of the choices in a value of a field with choices. */
function chosenIn({ field_type }: Field, value: unknown): unknown[] {
  // A status comes as an object or as the bare id: { value: 'low' } and 'low' both give 'low'.
  if (field_type === 'statusfield') return [(value as { value?: unknown }).value ?? value];
  if (field_type === 'multipleselectfield') return [value].flat();
  return field_type === 'singleselectfield' ? [value] : [];
}

/** Whether another record, not in the trash, has the same value; ignores case. */
export function isTaken(
  data: PlatformData,
  application: Application,
  slug: string,
  value: unknown,
  recordId: string | null,
) {
  // Lists are taken as soon as they share one item: ['a', 'b'] collides with ['b', 'c'].
  const wanted = keysOf(value);
  return data.records
    .group(application.id)
    .some(
      (record) =>
        record.id !== recordId &&
        !record.deleted_date.date &&
        keysOf(record[slug]).some((key) => wanted.includes(key)),
    );
}

export function isEmptyValue(value: unknown) {
  // Zero and false are values, so they satisfy a required field.
  if (value === null || value === undefined || value === '') return true;
  return Array.isArray(value) && value.length === 0;
}

function keysOf(value: unknown): string[] {
  const list = Array.isArray(value) ? value : [value];
  // Keeps types apart: the number 1 gives 1, but the text "1" keeps its quotes. Empty items are
  // dropped, so two empty values never match.
  return list.filter((item) => !isEmptyValue(item)).map((item) => JSON.stringify(item).trim().toLowerCase());
}
