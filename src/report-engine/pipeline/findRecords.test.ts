import { expect, test } from 'vitest';
import type { RecordModel } from '@/model/records/RecordModel';
import { createRecordFind } from './findRecords';
import { context, getField, idsOf, recordsWith } from './testRecords';

const records: RecordModel[] = [
  { id: 'a', application_id: '', text: 'Garden', title: 'Old gate' },
  { id: 'b', application_id: '', title: 'Gate', text: 'gate' },
  { id: 'c', application_id: '', title: 'House', number: 0 },
  { id: 'd', application_id: '', text: '', status: { value: 'open' } },
];

test('a search can pause: matches appear as they are found, and the longer query misses none', () => {
  const many = recordsWith(
    'text',
    ...Array.from({ length: 100 }, (_, index) => (index % 50 === 20 ? 'gate' : 'x')),
  );
  const { find, findInSlices } = createRecordFind([getField('text')], context);
  const forSteps = (steps: number) => () => steps-- > 0;
  const search = (query: string, steps: number) => {
    const { found, isComplete } = findInSlices(many, query, forSteps(steps));
    return [found.length, isComplete];
  };
  expect([search('g', 1), search('g', 3), search('ga', 2), search('ga', 3)]).toEqual([
    [100, false], // nothing found yet
    [1, false],
    [1, false],
    [1, false],
  ]);
  expect(search('ga', 100)).toEqual([2, true]);
  const changed = many.with(90, { ...many[90]!, text: 'gatehouse' });
  expect(idsOf(find(changed, 'gate'))).toBe('207090');
});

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
