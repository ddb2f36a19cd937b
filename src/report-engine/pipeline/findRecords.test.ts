import { expect, test } from 'vitest';
import type { RecordModel } from '@/model/records/RecordModel';
import { createRecordFind } from './findRecords';
import { context, getField, idsOf } from './testRecords';

const records: RecordModel[] = [
  { id: 'a', application_id: '', text: 'Garden', title: 'Old gate' },
  { id: 'b', application_id: '', title: 'Gate', text: 'gate' },
  { id: 'c', application_id: '', title: 'House', number: 0 },
  { id: 'd', application_id: '', text: '', status: { value: 'open' } },
];

test('a search covers the displayed values of visible fields, and highlights the first match in each record', () => {
  const { find, getMarks } = createRecordFind(['title', 'text', 'number', 'status'].map(getField), context);
  const search = (query: string) => {
    const found = find(records, query);
    return { found: idsOf(found), marks: getMarks(found) };
  };
  expect(search('GA')).toEqual({ found: 'ab', marks: ['texta', 'titleb'] });
  expect(search('gat')).toEqual({ found: 'ab', marks: ['titlea', 'titleb'] });
  expect(search('gate')).toEqual({ found: 'ab', marks: ['titlea', 'titleb'] });
  expect(search('ga')).toEqual({ found: 'ab', marks: ['texta', 'titleb'] });
  expect(search('ope')).toEqual({ found: 'd', marks: ['statusd'] });
  expect(search('0')).toEqual({ found: '', marks: [] });
  expect(search('')).toEqual({ found: 'abcd', marks: [] });
});
