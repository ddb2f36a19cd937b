/*
 * Provides a fixed table for tests of the record pipeline: a list of fields, a context around
 * them, and helpers that turn bare values into records. A test can look up a field by its slug,
 * put one value per record under that slug, and compare the order or choice of the resulting
 * records as a short string of ids. The context refers to the shared stores, so what a test puts
 * into them shows through it as well.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import type { RecordContext } from './RecordContext';

// A small table as test data.

const toChoices = (...labels: string[]) =>
  labels.map((label, value_order) => ({
    label,
    value: label.toLowerCase(),
    value_order,
    value_color: `#00000${value_order}`,
  }));

const toField = (slug: string, field_type: FieldType, params: FieldModel['params'] = {}): FieldModel => ({
  slug,
  label: slug,
  field_type,
  params,
});

export const structure: FieldModel[] = [
  toField('title', FieldType.recordtitlefield),
  toField('text', FieldType.textfield),
  toField('number', FieldType.numberfield),
  toField('percent', FieldType.percentfield),
  toField('count', FieldType.countfield),
  toField('date', FieldType.datefield),
  toField('due', FieldType.duedatefield),
  toField('created', FieldType.firstcreatedfield),
  toField('agreed', FieldType.yesnofield, { choices: toChoices('Former', 'Choices') }),
  toField('status', FieldType.statusfield, { choices: toChoices('Open', 'Complete') }),
  toField('labels', FieldType.multipleselectfield, { choices: toChoices('A', 'B', 'C') }),
  toField('address', FieldType.addressfield, { nested: [toField('location_city', FieldType.textnested)] }),
  toField('name', FieldType.fullnamefield, {
    choices: [
      { label: 'Mr.', value: '1' },
      { label: 'Dr.', value: '5' },
    ],
    nested: [toField('title', FieldType.textnested)],
  }),
];

export const context: RecordContext = { applicationId: 'application', structure, stores };

/**
 * Searches the top level only: "title" gives the record title field, not the one nested in "name".
 * An unknown slug gives undefined despite the return type.
 */
export function getField(slug: string): FieldModel {
  return structure.find((field) => field.slug === slug)!;
}

/** One record per value; the ids are the indexes "0", "1" and so on. */
export function recordsWith(slug: string, ...values: unknown[]): RecordModel[] {
  // An undefined value leaves the slug out of the record, while null or an empty string is kept as
  // a value.
  return values.map((value, index) => ({
    id: String(index),
    application_id: 'application',
    ...(value !== undefined && { [slug]: value }),
  }));
}

/**
 * There is no separator, so the result is unambiguous up to ten records: "1" and "0" read like
 * "10".
 */
export const idsOf = (records: readonly RecordModel[]) => records.map(({ id }) => id).join('');
