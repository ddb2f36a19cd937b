import { describe, expect, test } from 'vitest';
import type { SortWindow } from '@/model/reports/ReportModel';
import { createRecordOrder } from './createRecordOrder';
import { getReportOrder, getSortOrder, viewOrders } from './orderRecords';
import { context, idsOf, recordsWith } from './testRecords';

const day = (date: string) => ({ date: `${date}T00:00:00.000Z`, include_time: false });

function sort(field: string, direction: 'asc' | 'desc', values: unknown[]): unknown[] {
  const records = recordsWith(field, ...values);
  const order = createRecordOrder(getSortOrder([{ field, direction }], context));
  return order(records).map((record) => record[field]);
}

describe('sort rules', () => {
  test.each([
    { field: 'number', sorted: [9, 12.5, 100] },
    { field: 'percent', sorted: [-5, 1.25, 1.5, 10] },
    { field: 'count', sorted: [0, 3, 12] },
    { field: 'text', sorted: ['item 2', 'Item 10', 'item 11'] },
    { field: 'address.location_city', sorted: ['Örebro', 'Oslo', 'Zürich'] },
    { field: 'name.title', sorted: ['5', '1'] }, // "Dr." and "Mr."
    { field: 'date', sorted: [day('2026-01-02'), day('2026-01-12'), day('2027-01-01')] },
    { field: 'status', sorted: [{ value: 'open' }, { value: 'complete' }] },
  ])('orders $field', ({ field, sorted }) => {
    expect(sort(field, 'asc', sorted.toReversed())).toEqual(sorted);
    expect(sort(field, 'desc', sorted)).toEqual(sorted.toReversed());
  });

  test.each([
    { field: 'date', dated: day('2026-01-02') },
    { field: 'due', dated: { to_date: day('2026-01-02') } },
    { field: 'created', dated: { by: '', on: '2026-01-02T10:00:00Z' } },
  ])('records without a $field come last in both directions', ({ field, dated }) => {
    expect(sort(field, 'asc', [null, dated])).toEqual([dated, null]);
    expect(sort(field, 'desc', [null, dated])).toEqual([dated, null]);
  });

  test('equal records are sorted by the next rule, then by their original order; deleted fields are ignored', () => {
    const records = [
      { id: 'a', application_id: '', number: 1, text: 'x' },
      { id: 'b', application_id: '', number: 1, text: 'y' },
      { id: 'c', application_id: '', number: 0, text: 'x' },
      { id: 'd', application_id: '', number: 1, text: 'y' },
    ];
    const rules = [
      { field: 'gone', direction: 'desc' },
      { field: 'number', direction: 'asc' },
      { field: 'text', direction: 'desc' },
    ] as const;
    expect(idsOf(createRecordOrder(getSortOrder(rules, context))(records))).toBe('cbda');
  });
});

describe('the order of a report', () => {
  const on = (id: string, time?: string) => ({
    id,
    application_id: '',
    number: Number(id),
    ...(time && { first_created: { by: '', on: time } }),
  });
  const records = [on('1', '2026-03-01'), on('2'), on('3', '2026-01-01'), on('4', '2026-02-01')];
  const rules = [{ field: 'number', direction: 'desc' }] as SortWindow['sort'];

  test.each([
    { name: 'without rules by creation', window: {}, grid: '3412', card: '3412', list: '3412' },
    { name: 'by its rules', window: { sort: rules }, grid: '4321', card: '4321', list: '4321' },
    {
      name: 'manual order; records that were not moved come first',
      window: { customSortEnabled: true, customSortIds: ['4', '1'] },
      grid: '2341',
      card: '3412',
      list: '2341',
    },
    {
      name: 'manual order despite sort rules',
      window: { sort: rules, customSortEnabled: true, customSortIds: ['4', '1'] },
      grid: '2341',
      card: '4321',
      list: '4321',
    },
    {
      name: 'manual order before anything was moved',
      window: { sort: rules, customSortEnabled: true, customSortIds: null },
      grid: '3412',
      card: '4321',
      list: '4321',
    },
  ])('$name', ({ window, grid, card, list }) => {
    const defaults = { sort: [], customSortApplied: false, customSortEnabled: false, customSortIds: null };
    const orderIn = (view: keyof typeof viewOrders) =>
      idsOf(
        createRecordOrder(getReportOrder({ ...defaults, ...window }, viewOrders[view], context))(records),
      );
    expect({ grid: orderIn('grid'), card: orderIn('card'), list: orderIn('list') }).toEqual({
      grid,
      card,
      list,
    });
    expect(orderIn('map')).toBe('3412');
  });
});

test('a board without sort rules follows its own ranks, else those of the table; new cards come last', () => {
  const ranked = (id: string, ranking?: Record<string, string>) => ({
    ...recordsWith('text', id)[0]!,
    id,
    ranking,
  });
  const records = [
    ranked('none'),
    ranked('second', { default: 'b' }),
    ranked('first', { default: 'z', report: 'a' }),
    ranked('third', { default: 'a', report: 'c' }),
  ];
  const order = createRecordOrder(getReportOrder(undefined, viewOrders.board, context, 'report'));
  expect(
    order(records)
      .map(({ id }) => id)
      .join(' '),
  ).toBe('first second third none');
});
