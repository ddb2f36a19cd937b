/*
 * Checks the colours that highlighting rules give to records and their values. The first two tests
 * set up a report in the stores, then merge changed records and use MobX autoruns to see what runs
 * again. The last two call compileSpotlights directly, each with its own context, to test single
 * rules without a report.
 */
import { autorun } from 'mobx';
import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { ReportView } from '@/model/reports/ReportView';
import { stores } from '@/stores/stores';
import { compileSpotlights } from './spotlightItems';
import { setupSpotlightObjectItems } from './useSpotlight';

const structure = [{ slug: 'amount', label: 'Amount', field_type: FieldType.numberfield, params: {} }];
const application = { id: 'application', structure } as never;
const rule = (type: string, color: string, value: number) => ({
  type,
  color,
  filter: { operator: 'and', fields: [{ field: 'amount', comparison: 'is_greater_than', value }] },
});
/**
 * An amount of 10 passes only the green rule for the whole record. An amount of 100 passes both,
 * and the first test then expects the red value without the green record.
 */
const spotlights = [rule('record', 'green', 5), rule('field', 'red', 50)];
const report = {
  id: 'report',
  view_mode: ReportView.grid,
  state: { spotlightWindow: { spotlights } },
} as never;
const record = (id: string, amount: number) => ({ id, application_id: 'application', amount });

test('a changed record gets its own new colours and re-renders no other row', () => {
  const { solutionRecordsStore, spotlightItemsStore } = stores;
  solutionRecordsStore.setRecords('application', [record('a', 10), record('b', 10), record('c', 100)]);
  setupSpotlightObjectItems(application, report);
  // A missing colour becomes empty text when the pair is joined: 'a green,' has only a record
  // colour, 'c ,red' only a value colour, and 'a ,' neither.
  const colorsOf = (id: string) => [
    spotlightItemsStore.getRecordItem('report', id)?.color,
    spotlightItemsStore.getFieldItem('report', id, 'amount')?.color,
  ];
  const rendered: string[] = [];
  // Each autorun stands for a rendered row: it runs once at once, then again when something it has
  // read changes. The row 'new' already watches a record that does not exist yet.
  const rows = ['a', 'b', 'c', 'new'].map((id) => autorun(() => rendered.push(`${id} ${colorsOf(id)}`)));
  // Taking the entries out with splice empties the log, so the next expectation sees only later
  // runs.
  expect(rendered.splice(0)).toEqual(['a green,', 'b green,', 'c ,red', 'new ,']);

  // Record b is not among the changes, so its row must not run. Record a falls below both limits,
  // c drops from red to green at 20, and the new record turns green at 7.
  solutionRecordsStore.mergeRecords('application', [record('a', 1), record('c', 20), record('new', 7)]);
  expect(rendered.splice(0).sort()).toEqual(['a ,', 'c green,', 'new green,']);
  // From 10 to 11, b stays green, and setting up the same rules again changes no colour either, so
  // no row may run.
  solutionRecordsStore.mergeRecords('application', [record('b', 11)]);
  setupSpotlightObjectItems(application, report);
  expect(rendered).toEqual([]);
  // The stores are shared with the next test, where running autoruns would still react.
  for (const stop of rows) stop();
});

test('it is known whether a report highlights anything, whatever changes', () => {
  const { solutionRecordsStore, spotlightItemsStore } = stores;
  solutionRecordsStore.setRecords('application', [record('a', 1), record('b', 10), record('c', 1)]);
  setupSpotlightObjectItems(application, report);
  const answers: boolean[] = [];
  const stop = autorun(() => answers.push(spotlightItemsStore.hasItems('report')));
  // Record b is highlighted at first. Then c joins it, b leaves, c leaves too, and a new record
  // matches: only the last two steps change the answer, so four changes add just two entries to
  // the first.
  const changes = [record('c', 10), record('b', 1), record('c', 1), record('new', 10)];
  for (const changed of changes) solutionRecordsStore.mergeRecords('application', [changed]);
  expect(answers).toEqual([true, false, true]);
  stop();
});

// With no comparisons listed for the type, the rule still applies; it is dropped only when there
// is a list that lacks its comparison.
test.each([
  { known: [], colored: true },
  { known: ['is_greater_than'], colored: true },
  { known: ['contains'], colored: false },
])('a rule whose comparison the type has no more colours nothing: $known', ({ known, colored }) => {
  const comparisons_options = known.map((value) => ({ value, label: value }));
  const fieldsRegistry = { numberfield: { comparisons_options } };
  const context = {
    applicationId: 'application',
    structure,
    stores: { fieldsRegistryStore: { fieldsRegistry } },
  };
  const getItems = compileSpotlights(spotlights as never, context as never);
  expect(getItems(record('a', 10)) !== undefined).toBe(colored);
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
  const context = { applicationId: 'application', structure: [...structure, address], stores } as never;
  const getItems = compileSpotlights(rules as never, context);
  // The city also serves as the record's id, and the amount of 3 always passes the condition over
  // 2, so the city alone decides.
  const inCity = (city: string) => getItems({ ...record(city, 3), address: { location_city: city } });
  // The keys join the record's id and the slug of the whole field: the condition on
  // address.location_city marks 'address', not the nested part.
  expect(Object.keys(inCity('Lisbon')!)).toEqual(['Lisbonaddress', 'Lisbonamount']);
  expect(inCity('Oslo')).toBeUndefined();
});
