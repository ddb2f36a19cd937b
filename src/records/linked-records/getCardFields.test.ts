/*
 * Checks that a nested field chosen by its whole address keeps that address as its slug, and that
 * the search finds the record's value through it.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import { createLinkedRecordSearch } from './findLinkedRecords';
import { getCardFields } from './getCardFields';

test('cards find the city of an address by its whole address, and so does their search', () => {
  const city = { slug: 'location_city', label: 'City', field_type: 'textnestedfield' };
  const address = { slug: 'home', label: 'Home', field_type: 'addressfield', params: { nested: [city] } };
  const fields = getCardFields(['title', 'home.location_city', 'deleted'], [
    address,
  ] as unknown as FieldModel[]);
  // Of the three slugs, 'title' is skipped and 'deleted' is not in the structure, so one is left.
  expect(fields.map(({ slug }) => slug)).toEqual(['home.location_city']);

  const record = { id: 'r', application_id: '', home: { location_city: 'Graz' } } as unknown as RecordModel;
  expect(createLinkedRecordSearch(fields, stores, [])([record], 'gra')).toEqual([record]);
});
