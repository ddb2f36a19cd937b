/*
 * Drives switchReport against the real stores, with an axios adapter that leaves each request for
 * records pending until the test settles it. A test can thus let two loads overlap, refuse one, or
 * look at the stores while a request is still open. What counts is the pair of loading flags and
 * the ids of the shown records. The stores are shared by all tests here, so the workspace is
 * forgotten and the application and its two reports are put back before each one.
 */
import { type AxiosAdapter, AxiosError } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import { heldReport } from '@/live/heldReport';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { Operator } from '@/model/reports/Operator';
import { FAVORITE_FOLDER_ID } from '@/model/reports/reportFolders';
import { defaultReport } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { changeHere } from '@/stores/changeStored';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useSwitchReport } from './useSwitchReport';

const { applicationListStore, reportListStore, reportStore, solutionRecordsStore, solutionStore } = stores;
const textField = { label: '', field_type: FieldType.textfield, params: {} };
const report = (id: string, values = {}) => ({ ...defaultReport, id, solution: 's1', ...values });

/** Resolves or rejects the request for a report's records. */
let finish: Record<string, (isRefused?: boolean) => void>;
/** The records of every report, if they are not its own. */
let answer: object[] | undefined;
const setReportId = vi.fn();

beforeEach(() => {
  forgetWorkspace();
  setReportId.mockClear();
  finish = {};
  answer = undefined;
  // Answers other requests at once with empty data. A request for records stores its resolver in
  // finish under the report id in its body, so a test must wait for that key before it calls it.
  api.defaults.adapter = (config) =>
    new Promise((resolve, reject) => {
      const response = { data: {}, status: 200, statusText: '', headers: {}, config };
      if (!config.url?.includes('records-for-report')) return resolve(response);
      const { report: id } = JSON.parse(config.data);
      finish[id] = (isRefused = false) => {
        if (isRefused)
          return reject(new AxiosError('Refused', undefined, config, null, { ...response, status: 503 }));
        const records = answer ?? [{ id: `record of ${id}`, application_id: 'a1' }];
        return resolve({ ...response, data: { records, related_records: [] } });
      };
    });
  applicationListStore.upsertApplication({ ...defaultApplication, id: 'a1' });
  reportListStore.setReports([report('first'), report('second')]);
});

const open = () => runHook(useSwitchReport, { context: { applicationId: 'a1', setReportId } }).switchReport;
const state = () => [solutionStore.isLoading, solutionStore.hasFailedToLoad];
const shown = () => solutionRecordsStore.getRecords('a1').map(({ id }) => id);

// A load that is no longer the newest may neither clear the loading flag nor set the error flag,
// whichever way it ends.
test.each([{ isRefused: true }, { isRefused: false }])(
  'a late end of the load before leaves the newer report alone (refused: $isRefused)',
  async ({ isRefused }) => {
    const switchReport = open();
    const loads = [switchReport(report('first')), switchReport(report('second'))];
    await vi.waitFor(() => expect(Object.keys(finish)).toHaveLength(2));
    finish.first!(isRefused);
    await loads[0];
    // The first load has ended, yet the second is still pending: loading stays on, no failure
    // shows, and no record of the first report appears.
    expect([state(), shown()]).toEqual([[true, false], []]);
    finish.second!();
    await loads[1];
    expect([state(), shown()]).toEqual([[false, false], ['record of second']]);
    expect(setReportId).toHaveBeenLastCalledWith('second');
  },
);

const filteredBy = (conditions: object[]) => ({
  state: { filterWindow: { opened: false, new_filters: { operator: Operator.And, conditions } } },
});
const showing = (slug: string) => ({ state: { fieldsWindow: { visibleFields: [slug] } } });
const isSecond = { field: 'title', comparison: Comparisons.is_contains, value: 'second' };

// Without shows, the row expects the next report to wait: the records here were narrowed by a
// filter, or lack values of a field.
test.each([
  { from: 'all records', conditions: [], isWhole: true, shows: ['r2'] },
  { from: 'a filtered report', conditions: [isSecond], isWhole: true },
  { from: 'a report without all fields', conditions: [], isWhole: false },
])(
  'after $from, the next report waits for its load: not if the whole table is here',
  async ({ conditions, isWhole, shows }) => {
    const structure = ['title', 'notes'].map((slug) => ({ ...textField, slug }));
    applicationListStore.upsertApplication({ ...defaultApplication, id: 'a1', structure });
    // With isWhole, only r1 lacks notes, and the table still counts as complete. Otherwise only r1
    // has notes, so two of three records lack the field and a load is needed.
    const records = ['first', 'second', ''].map((text, index) => ({
      id: `r${index + 1}`,
      application_id: 'a1',
      title: text,
      // One has come by a push, or has no value.
      ...((index === 0) !== isWhole && { notes: '' }),
    }));
    // switchReport judges what is held by the report in its context, which is the one being left,
    // so this has to name the first report.
    const context = { applicationId: 'a1', reportId: 'first', setReportId };
    const { switchReport } = runHook(useSwitchReport, { context });
    const load = switchReport(report('first', filteredBy(conditions)));
    await vi.waitFor(() => expect(finish.first).toBeDefined());
    answer = records;
    finish.first!();
    await load;

    const next = switchReport(report('second', filteredBy([isSecond])));
    // Checked before any await: switchReport runs synchronously up to its request, so held records
    // are shown, or loading is on, as soon as it returns its promise.
    expect(solutionStore.isLoading).toBe(!shows);
    if (shows) expect(shown()).toEqual(shows);

    await vi.waitFor(() => expect(finish.second).toBeDefined());
    // The request goes out even when held records are shown. Its refusal then leaves r2 on the
    // screen without an error, while a report that had to wait shows the failure.
    finish.second!(true);
    await next;
    expect(solutionStore.hasFailedToLoad).toBe(!shows);
    if (shows) expect(shown()).toEqual(shows);
  },
);

// The only record in the answer has a title and no notes, so a column for notes needs another
// request and one for the title does not. Dropping the saved filter needs one too, because records
// outside it were not sent.
test.each([
  { what: 'another filter', changes: filteredBy([]), asks: true },
  { what: 'a field that the platform has left out', changes: showing('notes'), asks: true },
  { what: 'a field that is there', changes: showing('title'), asks: false },
])('a view with $what only on this device asks for more records when it opens: $asks', async (row) => {
  const sent: string[] = [];
  // Taken before the adapter is replaced: the new one notes the request and passes it on to the
  // one that holds requests for records.
  const { adapter } = api.defaults;
  api.defaults.adapter = (config) => {
    // The piece before the last slash of the URL, which is the endpoint's name.
    sent.push(config.url!.split('/').at(-2)!);
    return (adapter as AxiosAdapter)(config);
  };
  const locked = report('first', { ...filteredBy([isSecond]), is_locked: true });
  reportListStore.setReports([locked, report('second')]);
  reportStore.setCurrentReport(locked);
  // Replaces only the window that the row changes; the rest of the saved state stays as it is.
  changeHere(heldReport('first'), ({ state: saved }) =>
    report('first', { state: { ...saved, ...row.changes.state } }),
  );
  answer = [{ id: 'r1', application_id: 'a1', title: 'second' }];
  const load = open()(reportListStore.reports[0]!);
  await vi.waitFor(() => expect(finish.first).toBeDefined());
  finish.first!();
  if (row.asks) {
    await vi.waitFor(() => expect(sent).toContain('records-for-report-switch'));
    // The body of this request names no report, so its resolver is stored under the key
    // "undefined".
    finish.undefined!();
  }
  await load;
  expect([sent.includes('records-for-report-switch'), state()]).toEqual([row.asks, [false, false]]);
});

test('a report that failed to load shows an error until the retry', async () => {
  const switchReport = open();
  const load = switchReport(report('first'));
  await vi.waitFor(() => expect(finish.first).toBeDefined());
  finish.first!(true);
  await load;
  expect(state()).toEqual([false, true]);
  // Not awaited, since this request is never settled. The error has to give way to loading before
  // the answer comes.
  void switchReport(report('first'));
  expect(state()).toEqual([true, false]);
});

test('the copy among the favorites opens the report itself; a dashboard loads no records', async () => {
  const dashboard = report('second', { view_mode: ReportView.dashboard, parent_folder: 'f1' });
  reportListStore.setReports([dashboard]);
  // The copy differs from the listed report in folder and order. The lookup by id must find the
  // listed one, so neither the favorites folder nor the 7 reaches the store.
  await open()({ ...dashboard, parent_folder: FAVORITE_FOLDER_ID, order: 7 });
  expect(reportStore.getCurrentReport('second')).toMatchObject({ parent_folder: 'f1', order: 0 });
  // An empty finish proves that no records were requested.
  expect([state(), finish]).toEqual([[false, false], {}]);
});
