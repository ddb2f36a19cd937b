/*
 * Runs the settings editors without their screens. `setUp` puts a report in the store and spies on
 * the API; opening an editor then calls the mocked `navigate`, whose parameters hold the callbacks
 * that a test calls in place of the member. What counts is the state sent to `updateReport`. The
 * stores are shared by the tests, so `beforeEach` writes the table again, and `afterEach` restores
 * the spies.
 */
import { AxiosError } from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Operator } from '@/model/reports/Operator';
import { defaultReport, type ReportState } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { navigate } from '@/navigation/navigationRef';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useSettingsRoutes } from './useSettingsRoutes';

vi.mock('@/navigation/navigationRef');

const by = (field: string) => ({ field, direction: SortDirection.asc });
const reportWith = (state: ReportState) => ({
  ...defaultReport,
  id: 'r',
  application: 'a',
  owner: 'm1',
  state,
});

/** Opens an editor, and returns the parameters that it gets and what is saved then. */
function setUp(state: ReportState, stored = state) {
  // `state` is what this device shows and `stored` is what the server returns. They differ when a
  // colleague has changed the report meanwhile.
  const send = vi.spyOn(ReportService, 'updateReport').mockResolvedValue();
  vi.spyOn(SolutionService, 'getReportsByApplication').mockResolvedValue([reportWith(stored)]);
  stores.reportStore.setCurrentReport(reportWith(state));
  const routes = runHook(useSettingsRoutes, { context: { reportId: 'r', applicationId: 'a' } });
  // Reads the latest `navigate` call, so an editor has to be opened first, and opening a second
  // one switches to its parameters.
  const getParams = () => vi.mocked(navigate).mock.lastCall?.[1] as unknown as Record<string, unknown>;
  // Lists every attempt to save in order, including requests that were rejected.
  return { ...routes, getParams, getSaved: () => send.mock.calls.map(([{ state: saved }]) => saved) };
}

beforeEach(() => {
  // Only `secret` is marked as hidden.
  const structure = ['title', 'city', 'status', 'date', 'secret', 'followed_by'].map((slug): FieldModel => ({
    slug,
    label: slug,
    field_type: 'textfield',
    params: { hidden: slug === 'secret' },
  }));
  // The same id as the report's `owner`, so the member edits a report of their own.
  stores.memberStore.setCurrentMemberId('m1');
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a', structure });
});
afterEach(() => vi.restoreAllMocks());

test('choosing columns keeps those that a colleague has added meanwhile', async () => {
  const columns = (...visibleFields: string[]) => ({ fieldsWindow: { visibleFields } });
  const { openFieldsToDisplay, getParams, getSaved } = setUp(
    columns('title', 'city'),
    columns('title', 'city', 'date'),
  );
  openFieldsToDisplay();
  // Compared with the opened columns, this edit removes `city` and adds `status`. `date` was not
  // on screen, so its absence from the edit must not remove it.
  await (getParams().onDone as (edited: string[]) => Promise<void>)(['title', 'status']);
  const [saved] = getSaved();
  // Sorted, because the order of the merged columns is not what this test is about.
  expect(saved?.fieldsWindow?.visibleFields?.toSorted()).toEqual(['date', 'status', 'title']);
});

test('columns that are set back after a lost answer are those that everybody sees', async () => {
  const columns = (...visibleFields: string[]) => reportWith({ fieldsWindow: { visibleFields } });
  const { openFieldsToDisplay, getParams, getSaved } = setUp(columns('title').state);
  openFieldsToDisplay();
  const choose = getParams().onDone as (edited: string[]) => Promise<void>;
  // The request fails for this device, although the server may have carried it out.
  vi.mocked(ReportService.updateReport).mockRejectedValueOnce(new AxiosError('Network Error'));
  const load = vi.mocked(SolutionService.getReportsByApplication).mockResolvedValueOnce([columns('title')]);
  // The first load still answers with the old columns and the next one fails, so the device cannot
  // find out whether its change was stored.
  load.mockRejectedValueOnce(new AxiosError('Network Error'));
  await expect(choose(['title', 'city'])).rejects.toThrow();
  // Now it turns out that the lost request did arrive.
  load.mockResolvedValue([columns('title', 'city')]);
  // This equals the columns the editor was opened with, but not those on the server. Skipping it
  // as unchanged would leave `city` visible to everybody else.
  await choose(['title']);
  expect(getSaved().map((saved) => saved?.fieldsWindow?.visibleFields)).toEqual([
    ['title', 'city'],
    ['title'],
  ]);
});

test.each([
  { what: 'all rules removed', edited: [], saved: [{ sort: [] }] },
  { what: 'nothing changed', edited: [by('title')], saved: [] },
  // The rules were there, but not in effect.
  {
    what: 'the rules confirmed instead of a manual order',
    edited: [by('title')],
    manual: { customSortEnabled: true },
    saved: [{ sort: [by('title')], customSortEnabled: false }],
  },
])('sorting with $what saves $saved', async ({ edited, manual, saved }) => {
  // Rows without `manual` spread `undefined`, which adds nothing.
  const sortWindow = { sort: [by('title')], ...manual } as unknown as ReportState['sortWindow'];
  const { openSort, getParams, getSaved } = setUp({ sortWindow });
  openSort();
  await (getParams().onSubmit as (rules: object[]) => Promise<void>)(edited);
  // An empty list here means that no request was sent at all.
  expect(getSaved().map((state) => state?.sortWindow)).toEqual(saved);
});

const is = (field: string, value = 'b') => ({ field, comparison: 'is', value });
/**
 * `followed_by` is not marked as hidden in the structure, but the editor is expected to leave it
 * out as well.
 */
const unseen = [is('secret'), is('followed_by')];

// An emptied editor clears the unseen conditions too; any other edit leaves them alone.
test.each([
  { what: 'changed', edited: [is('title', 'c')], saved: [is('title', 'c'), ...unseen] },
  { what: 'added', edited: [is('title'), is('city')], saved: [is('title'), is('city'), ...unseen] },
  { what: 'removed', edited: [], saved: [] },
])(
  'when a condition is $what, those on hidden fields that nobody saw are $saved',
  async ({ edited, saved }) => {
    const filter = { operator: Operator.And, conditions: [is('title'), ...unseen] };
    // `secret` plays the same part for sorting as the unseen conditions do for the filter.
    const sortWindow = { sort: [by('title'), by('secret')] } as unknown as ReportState['sortWindow'];
    const routes = setUp({ filterWindow: { new_filters: filter }, sortWindow } as ReportState);
    const submit = (value: object) => (routes.getParams().onSubmit as (done: object) => Promise<void>)(value);
    routes.openFilter();
    await submit({ ...filter, conditions: edited });
    const { conditions = [] } = routes.getSaved().at(-1)?.filterWindow?.new_filters ?? {};
    // `arrayContaining` accepts additional entries and any order, so the length has to be checked
    // separately.
    expect(conditions).toHaveLength(saved.length);
    expect(conditions).toEqual(expect.arrayContaining(saved));

    routes.openSort();
    // Replacing `title` by `city` must keep `secret`, while an empty list must remove both.
    await submit(edited.length > 0 ? [by('city')] : []);
    const { sort } = routes.getSaved().at(-1)?.sortWindow ?? {};
    expect(sort?.map(({ field }) => field).toSorted()).toEqual(edited.length > 0 ? ['city', 'secret'] : []);
  },
);

test('an open filter editor no longer offers what a colleague deletes', () => {
  const { openFilter, getParams } = setUp({});
  openFilter();
  // Calls `getFields` from the same parameters each time, without opening the editor again.
  const getSlugs = () => (getParams().getFields as () => FieldModel[])().map(({ slug }) => slug);
  expect(getSlugs()).toContain('city');
  const { structure } = stores.applicationListStore.applications.get('a')!;
  const left = structure.filter(({ slug }) => slug !== 'city');
  // Storing the table under the same id replaces its structure, as an update from the server
  // would.
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a', structure: left });
  expect(getSlugs()).not.toContain('city');
});

test('a third group level replaces one on a hidden field, which nobody saw', async () => {
  // The editor shows only `title` and `city`, so to the member there seems to be room for a third
  // level.
  const groupbyWindow = { group: [by('secret'), by('title'), by('city')] } as ReportState['groupbyWindow'];
  const { openGroup, getParams, getSaved } = setUp({ groupbyWindow });
  openGroup();
  const edited = [by('title'), by('city'), by('status')];
  await (getParams().onSubmit as (rules: object[]) => Promise<void>)(edited);
  // Keeping `secret` would make four levels. The three that the member chose win.
  expect(getSaved().map((saved) => saved?.groupbyWindow?.group)).toEqual([edited]);
});
