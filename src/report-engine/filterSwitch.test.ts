/*
 * Covers two steps of changing a report's settings: reducing the filter to what can be sent, and
 * loading the records for the new settings. The second part runs against the real stores with a
 * replaced network adapter, which records each request and can act while it is under way. Its
 * tests start from a snapshot of the settings, change them, load, and then look at the requests
 * and at the held records.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import { reportReloading } from '@/live/reportReloading';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterItemModel } from '@/model/reports/filterTree';
import { defaultReport, type ReportState } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { pruneFilter, runRequestRecordsForReportSwitch, storeFiltersSnapshot } from './filterSwitch';
import { getRecordsPlace, startLoad } from './newestLoad';

/**
 * The field type matters only for "not contains", which is not sent for links.
 */
const linked: FieldModel = { slug: 'linked', label: '', field_type: 'linkedrecordfield', params: {} };
const known = { field: 'text', comparison: 'contains', value: 'x' } as const;
const list = { field: 'status', comparison: 'is_any_of', value: ['open'] } as const;
const period = {
  field: 'date',
  comparison: 'is',
  value: { date_mode: 'today', date_mode_value: 0 },
} as const;
const bare = { field: 'text', comparison: 'is_empty', value: null } as const;
const excluded = { field: 'linked', comparison: 'not_contains', value: 'x' } as const;
const group = (operator: 'and' | 'or', ...conditions: FilterItemModel[]) => ({
  is_group: true,
  operator,
  conditions,
});

// Omitting a condition from an "and" only lets more records through, which can be filtered out
// later. Omitting one from an "or" would lose records that match just that condition, so the whole
// group has to go.
test.each([
  { name: 'texts, periods and questions without a value are sent', given: group('and', known, period, bare) },
  { name: 'lists are omitted', given: group('and', known, list), sent: group('and', known) },
  { name: 'nor is "not contains" on links', given: group('and', excluded, known), sent: group('and', known) },
  { name: 'an "or" is sent completely or not at all', given: group('or', known, list), sent: undefined },
  {
    name: 'also inside another group',
    given: group('and', known, group('or', known, list)),
    sent: group('and', known),
  },
  {
    name: 'an "or" around a group that cannot be sent is omitted too',
    given: group('or', known, group('and', list)),
    sent: undefined,
  },
  {
    name: 'groups without conditions are omitted',
    given: group('or', known, group('and')),
    sent: group('or', known),
  },
])('$name', ({ given, ...expected }) => {
  // A row without `sent` expects its filter unchanged. The key is looked up rather than its value,
  // because undefined is itself an expected result: nothing is sent.
  const sent = 'sent' in expected ? expected.sent : given;
  expect(pruneFilter(given, { linked })).toEqual(sent);
});

describe('after the settings of a report changed', () => {
  const { reportStore, solutionRecordsStore } = stores;
  const state: ReportState = {
    filterWindow: { new_filters: { operator: 'and', conditions: [known] } },
    fieldsWindow: { visibleFields: ['title'] },
    sortWindow: { sort: [] },
  } as never;
  const record = (id: string, values: object) => ({ id, application_id: 'a1', ...values });
  let answer: Record<string, object[]>;
  let sent: Record<string, unknown>[];
  // Runs after a request was recorded and before its answer, so a test can change settings or
  // start another load in between.
  let whileWaiting = () => {};

  beforeEach(() => {
    forgetWorkspace();
    sent = [];
    answer = {
      add_records: [record('new', { title: 'New' })],
      update_records: [record('held', { title: 'Changed' })],
      related_records: [record('linked', {})],
    };
    whileWaiting = () => {};
    // Reads `answer` and `whileWaiting` at the time of each request, so a test can still replace
    // them after this setup.
    api.defaults.adapter = async (config) => {
      sent.push(JSON.parse(config.data));
      whileWaiting();
      return { data: answer, status: 200, statusText: '', headers: {}, config };
    };
    stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a1' });
    // The answer has no `note` for this record. Whether the note survives tells merging from
    // replacing.
    solutionRecordsStore.setRecords('a1', [record('held', { title: 'Held', note: 'kept' })]);
    solutionRecordsStore.setRecordsForReport('r1', []);
    reportStore.setCurrentReport({ ...defaultReport, id: 'r1', state });
    // Taken after the report is set, so that the initial settings are the ones that later changes
    // are compared with.
    storeFiltersSnapshot('s1', 'r1');
  });

  // Starts from the initial settings each time, so changes do not add up, and `change({})` takes
  // back all earlier ones.
  const change = (changes: object) =>
    reportStore.setCurrentReport({ ...defaultReport, id: 'r1', state: { ...state, ...changes } });
  const load = () => runRequestRecordsForReportSwitch('a1', 's1', 'r1');
  const sortByTitle = { sortWindow: { sort: [{ field: 'title', direction: 'asc' }] } };
  const held = () => solutionRecordsStore.getRecords('a1').map(({ id, title, note }) => [id, title, note]);

  // The second row adds a list condition, which is left out of the sent filter, and still a
  // request is expected: what counts is the report's own filter.
  test.each([
    { what: 'the filter', changes: { filterWindow: { new_filters: { operator: 'and', conditions: [] } } } },
    {
      what: 'a condition that is not sent',
      changes: { filterWindow: { new_filters: { operator: 'and', conditions: [known, list] } } },
    },
    { what: 'the fields', changes: { fieldsWindow: { visibleFields: ['title', 'note'] } } },
    { what: 'the sort', changes: { sortWindow: { sort: [{ field: 'title', direction: 'asc' }] } } },
  ])('with another value for $what, new records are added and changed ones merged', async ({ changes }) => {
    change(changes);
    await load();
    expect(sent).toHaveLength(1);
    // The new title is taken over, and the note that the answer lacks is kept.
    expect(held()).toEqual([
      ['held', 'Changed', 'kept'],
      ['new', 'New', undefined],
    ]);
    // The related record is found in the store but is not listed in the report.
    const shown = solutionRecordsStore.availableRecordsForReport('a1', 'r1');
    expect(shown.map(({ id }) => id)).toEqual(['held', 'new']);
    expect(stores.recordStore.getRelatedRecord('a1', 'linked')).toBeDefined();
  });

  const groupBy = (field: string) => ({ groupbyWindow: { group: [{ field, direction: 'asc' }] } });

  test.each([
    { field: 'note', asks: false },
    { field: 'client.city', asks: true },
  ])(
    'after grouping by "$field", which is not shown, asks for its values if they are missing',
    async (row) => {
      // The report lists a record that has a note but no client, so only grouping by the client
      // lacks values.
      solutionRecordsStore.setRecordsForReport('r1', [record('held', {})]);
      change(groupBy(row.field));
      await load();
      // A nested field is requested through its parent: "client.city" asks for "client".
      expect(sent).toMatchObject(
        row.asks ? [{ fields_from: ['title'], fields_to: ['title', 'client'] }] : [],
      );
      // Another change must not replace the records by some without them.
      change({ ...groupBy(row.field), ...sortByTitle });
      await load();
      // This time the grouping field is requested in both rows, although the note was not missing
      // before.
      expect(sent.at(-1)!.fields_to).toEqual(['title', row.field.split('.')[0]]);
    },
  );

  test('sends no request without a change, nor a second one for the same change', async () => {
    // The row size has no influence on the records, and the cloned filter is equal in content
    // though not the same object; neither causes a request.
    change({ rowSizeWindow: { size: 'l' }, filterWindow: structuredClone(state.filterWindow) });
    await load();
    expect(sent).toEqual([]);
    change(sortByTitle);
    // The second load starts while the first is under way, and the third after it; both find their
    // change already handled.
    await Promise.all([load(), load()]);
    await load();
    expect(sent).toHaveLength(1);
  });

  test('requests again what has changed during the request', async () => {
    whileWaiting = () => change({ fieldsWindow: { visibleFields: ['title', 'note'] } });
    change(sortByTitle);
    await load();
    whileWaiting = () => {};
    await load();
    // The first answer covers only the sort that was sent with it. The later change is still open
    // and leads to a second request, now without the sort, because `change` started afresh.
    expect(sent).toMatchObject([{ fields_to: ['title'] }, { fields_to: ['title', 'note'], sort_to: [] }]);
  });

  test('settings that are changed back before the answer keep their records', async () => {
    whileWaiting = () => {
      change({});
      // Not awaited, because it runs inside the request that the outer load is waiting for.
      void load();
    };
    change(sortByTitle);
    await load();
    // Taking the change back needs no request of its own, but the answer that is still to come
    // must not be stored.
    expect([sent.length, held()]).toEqual([1, [['held', 'Held', 'kept']]]);
    whileWaiting = () => {};
    change(sortByTitle);
    await load();
    // The discarded answer does not count as loaded: the same change again sends a second request,
    // and this time its new record is added.
    expect([sent.length, held().length]).toEqual([2, 2]);
  });

  test('on screen, the records of the new filter replace the old ones', async () => {
    const isShown = vi.spyOn(reportReloading, 'isShown').mockReturnValue(true);
    change(sortByTitle);
    await load();
    isShown.mockRestore();
    // Here the note is gone and the records stand in the order of the answer, added before
    // updated, so nothing was merged into the old ones.
    expect(held()).toEqual([
      ['new', 'New', undefined],
      ['held', 'Changed', undefined],
    ]);
  });

  // After a failed change of the filter, the held records may not be the right ones. A new order
  // needs no other records, and a filter that was taken back fits those already held.
  test.each([
    { what: 'the filter', changes: { filterWindow: undefined }, lacksRecords: true },
    { what: 'the order', changes: sortByTitle, lacksRecords: false },
    {
      what: 'the filter that is already taken back',
      changes: { filterWindow: undefined },
      isTakenBack: true,
      lacksRecords: false,
    },
  ])(
    'when the request for a change of $what fails, the screen offers to load again: $lacksRecords',
    async (row) => {
      const isShown = vi.spyOn(reportReloading, 'isShown').mockReturnValue(true);
      // Reset first, so that the flag at the end tells only about this load.
      stores.solutionStore.setHasFailedToLoad(false);
      api.defaults.adapter = async () => {
        if (row.isTakenBack) {
          change({});
          await load();
        }
        throw new Error('Refused');
      };
      change(row.changes);
      await load();
      isShown.mockRestore();
      expect(stores.solutionStore.hasFailedToLoad).toBe(row.lacksRecords);
    },
  );

  test('in a widget, they replace only its own, and records without a value do not match', async () => {
    // A list condition is not sent, so the answer can contain records that do not match and have
    // to be sorted out here.
    const isHigh = { field: 'priority', comparison: 'is_any_of', value: ['high'] } as const;
    const values = { high: 'high', none: null, held: 'high' };
    const given = Object.entries(values).map(([id, value]) => record(id, { title: id, priority: value }));
    answer = { add_records: given, update_records: [], related_records: [] };
    const priority: FieldModel = {
      slug: 'priority',
      label: '',
      field_type: 'singleselectfield',
      params: {},
    };
    stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a1', structure: [priority] });
    solutionRecordsStore.addRecords('a1', [record('other', { title: 'Other' })]);
    // The widget lists only "other", while the application also holds "held".
    solutionRecordsStore.setRecordsForReport('r1', [record('other', {})]);
    change({ filterWindow: { new_filters: { operator: 'and', conditions: [isHigh] } } });
    await runRequestRecordsForReportSwitch('a1', 's1', 'r1', true);
    // "other" leaves the widget's list but stays among the application's records, where another
    // report may show it. "none" has no priority and is not added at all.
    expect(held().map(([id]) => id)).toEqual(['held', 'other', 'high']);
    expect(solutionRecordsStore.getRecord('a1', 'held')).toMatchObject({ note: 'kept', priority: 'high' });
    expect(solutionRecordsStore.getRecordsForReport('r1')).toEqual(['high', 'held']);
  });

  test('a late response is ignored after another report was opened', async () => {
    // Stands for opening another report: "r2" starts a load in the place for reports that are not
    // widgets, which makes the load of "r1" outdated.
    whileWaiting = () => void startLoad(getRecordsPlace('r2', false));
    change(sortByTitle);
    await load();
    expect(held()).toEqual([['held', 'Held', 'kept']]);
  });
});
