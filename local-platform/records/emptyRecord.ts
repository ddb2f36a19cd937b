import { dayTime } from '../data/times.ts';
import type { Application, Field, RecordData } from '../data/types.ts';
import { isComputed } from './computedValues.ts';
import { copyValue } from './copyValue.ts';
import { createDateContext, DAY } from './dateConditions.ts';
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

/**
 * The default values of a new record.
 *
 * @param timeZone of who creates it, for defaults such as "today"
 */
export function emptyRecord(application: Application, timeZone = 'UTC'): RecordData {
  const defaults = application.structure
    .filter((field) => !isComputed(field.field_type) && !isEmptyDefault(field))
    .map((field) => [field.slug, storedValue(field, copyValue(defaultValue(field, timeZone)))]);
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

function defaultValue({ field_type: type, params }: Field, timeZone: string) {
  const value = params.default_value;
  if (typeof value !== 'string') return value;
  // The field has it as it was typed.
  if (type === 'numbersliderfield' || type === 'percentcompletefield') return Number(value);
  if (type === 'datefield') return defaultDay(value, timeZone);
  if (type !== 'duedatefield') return value;
  return { from_date: noDay, to_date: defaultDay(value, timeZone) };
}

const noDay = { date: null, include_time: false };

/** A fixed day, "now" for today, or "now+" and a number of days. */
function defaultDay(value: string, timeZone: string) {
  const { now, dayOf } = createDateContext(timeZone);
  const relative = /^now(?:\+(\d+))?$/.exec(value);
  const day = relative ? dayOf(now) + Number(relative[1] ?? 0) * DAY : Date.parse(value);
  return Number.isNaN(day) ? noDay : { ...noDay, date: dayTime(new Date(day)) };
}
