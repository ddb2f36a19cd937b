/*
 * Checks that small sets of records stay whole while large ones lose the text fields that nothing
 * names. The five fields differ in why they stay: named by a view, named by the request, unique,
 * or no text; only "unused" has no reason.
 */
import { expect, test } from 'vitest';
import { makeField, newApplication } from '../applications/newApplication.ts';
import { PlatformData } from '../data/PlatformData.ts';
import type { RecordData } from '../data/types.ts';
import { newReport } from '../reports/newReport.ts';
import { withoutUnusedTexts } from './withoutUnusedTexts.ts';

test('many records come without the texts that neither a view nor the request names', () => {
  const data = new PlatformData();
  const texts = ['shown', 'asked', 'unused'].map((slug) => makeField(slug, slug, 'textfield'));
  const structure = [
    ...texts,
    makeField('number', 'Number', 'textfield', { unique: true }),
    makeField('size', 'Size', 'numberfield'),
  ];
  const place = { account: 'a', solution: 's' };
  const table = data.applications.put(newApplication({ ...place, name: '', icon: '', order: 0, structure }));
  // Names only a part of the field, which must be enough to keep all of it.
  const group = [{ field: 'shown.part', direction: 'asc' }];
  const state = { groupbyWindow: { group } };
  data.reports.put(newReport({ ...place, application: table.id, owner: '', label: '', state }));
  const values = { shown: '1', asked: '2', unused: '3', number: '4', size: 5 };
  const getSlugs = (count: number) => {
    // One object fills all places, so even 200,000 records cost little memory.
    const records = Array<RecordData>(count).fill({ id: 'r', ...values } as unknown as RecordData);
    return Object.keys(withoutUnusedTexts(data, table, records, { fields_to: ['asked'] })[0]!);
  };
  expect(getSlugs(100)).toEqual(['id', ...Object.keys(values)]);
  // Five fields in 200,000 records make 1,000,000 values, above the limit of 500,000; 100 records
  // make 500.
  expect(getSlugs(200_000)).toEqual(['id', 'shown', 'asked', 'number', 'size']);
});
