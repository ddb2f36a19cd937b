/*
 * Checks that a closed group keeps its count but hands over no records.
 */
import { expect, test } from 'vitest';
import type { GroupNodes } from '@/report-engine/useGroup';
import { calendarGroupSections } from './calendarGroupSections';

test('an open group has its records, a closed one only their number', () => {
  const record = { id: 'a', application_id: 'app' };
  // "collapsed" is true for an open group.
  const group = (collapsed: boolean) => ({ collapsed, subGroups: [record], count: 1 });
  const groups = new Map([
    ['Open', group(true)],
    ['Closed', group(false)],
  ]) as unknown as GroupNodes;
  // `toMatchObject` ignores properties that are not listed, such as the index, but arrays must
  // agree in length, so `data: []` fails if a record gets through.
  expect(calendarGroupSections(groups)).toMatchObject([
    { title: 'Open', data: [record], count: 1 },
    { title: 'Closed', data: [], count: 1 },
  ]);
});
