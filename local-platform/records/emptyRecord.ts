import { dateTime } from '../data/times.ts';
import type { Application, Field, RecordData } from '../data/types.ts';
import { isComputed } from './computedValues.ts';
import { storedValue } from './storedValue.ts';

/** What the platform itself keeps in each record, whatever fields its table has. */
const ownValues = {
  id: '',
  application_id: '',
  application_slug: '',
  first_created: { by: '', on: '' },
  last_updated: { by: '', on: '' },
  deleted_date: { date: null, include_time: false },
  comments_count: 0,
  followed_by: [],
  autonumber: 0,
  ranking: {},
};

/** Whether a field with this slug would replace something that the platform relies on, or a method of objects. */
export function isReserved(slug: string) {
  return slug === 'title' || slug in ownValues;
}

/** The default values of a new record. */
export function emptyRecord(application: Application): RecordData {
  const defaults = application.structure
    .filter((field) => !isComputed(field.field_type) && !isEmptyDefault(field))
    .map((field) => [field.slug, storedValue(field, defaultValue(field))]);
  return {
    title: '',
    ...Object.fromEntries(defaults),
    ...ownValues,
    application_id: application.id,
    application_slug: application.slug,
  };
}

/** A sort key on a board. Padded, so that comparing the strings gives the order of the numbers. */
export function rankOf(number: number) {
  return (number * 1000).toFixed(6).padStart(20, '0');
}

function isEmptyDefault({ field_type, params: { default_value: value } }: Field) {
  // Links have no default value: it could name records that the author of the field must not see.
  return field_type === 'linkedrecordfield' || value === undefined || value === null || value === '';
}

function defaultValue({ field_type: type, params }: Field) {
  const value = params.default_value;
  const date = /^now(?:\+(\d+))?$/.exec(String(value));
  if (type !== 'datefield' || typeof value !== 'string') return value;
  const day = date ? new Date(Date.now() + Number(date[1] ?? 0) * 86_400_000) : new Date(value);
  return { date: dateTime(day), include_time: params.include_time === true };
}
