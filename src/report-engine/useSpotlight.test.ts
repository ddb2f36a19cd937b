import { autorun } from 'mobx';
import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { ReportView } from '@/model/reports/ReportView';
import { stores } from '@/stores/stores';
import { getSpotlightItems } from './spotlightItems';
import { setupSpotlightObjectItems, updateSpotlight } from './useSpotlight';

const structure = [{ slug: 'amount', label: 'Amount', field_type: FieldType.numberfield, params: {} }];
const application = { id: 'application', structure } as never;
const rule = (type: string, color: string, value: number) => ({
  type,
  color,
  filter: { operator: 'and', fields: [{ field: 'amount', comparison: 'is_greater_than', value }] },
});
const spotlights = [rule('record', 'green', 5), rule('field', 'red', 50)];
const report = {
  id: 'report',
  view_mode: ReportView.grid,
  state: { spotlightWindow: { spotlights } },
} as never;
const record = (id: string, amount: number) => ({ id, application_id: 'application', amount });

test('a changed record replaces its own colours and re-renders no other row', () => {
  const { solutionRecordsStore, spotlightItemsStore } = stores;
  solutionRecordsStore.setRecords('application', [record('a', 10), record('b', 10), record('c', 100)]);
  setupSpotlightObjectItems(application, report);
  const colorsOf = (id: string) => [
    spotlightItemsStore.getRecordItem('report', id)?.color,
    spotlightItemsStore.getFieldItem('report', id, 'amount')?.color,
  ];
  expect(['a', 'b', 'c'].map(colorsOf)).toEqual([
    ['green', undefined],
    ['green', undefined],
    [undefined, 'red'],
  ]);

  let renders = 0;
  const stop = autorun(() => {
    colorsOf('b');
    renders++;
  });
  updateSpotlight(application, report, [record('a', 1), record('c', 20), record('new', 7)]);
  expect(['a', 'b', 'c', 'new'].map(colorsOf)).toEqual([
    [undefined, undefined],
    ['green', undefined],
    ['green', undefined],
    ['green', undefined],
  ]);
  expect(renders).toBe(1);
  stop();
});

test('a condition on a part of a value counts, and highlights the whole value', () => {
  const city = { slug: 'location_city', label: 'City', field_type: FieldType.textnested, params: {} };
  const address = {
    slug: 'address',
    label: 'Address',
    field_type: FieldType.addressfield,
    params: { nested: [city] },
  };
  const inLisbon = { field: 'address.location_city', comparison: 'is', value: 'Lisbon' };
  const over2 = { field: 'amount', comparison: 'is_greater_than', value: 2 };
  const rules = [{ type: 'field', color: 'blue', filter: { operator: 'and', fields: [inLisbon, over2] } }];
  const records = [
    { ...record('lisbon', 3), address: { location_city: 'Lisbon' } },
    { ...record('oslo', 3), address: { location_city: 'Oslo' } },
  ];
  const context = { applicationId: 'application', structure: [...structure, address], stores } as never;
  const items = getSpotlightItems(records, rules as never, context);
  expect([...items.keys()]).toEqual(['lisbon']);
  expect(Object.keys(items.get('lisbon')!)).toEqual(['lisbonaddress', 'lisbonamount']);
});
