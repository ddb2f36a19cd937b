/*
 * Checks that opening an application again requests the records of its last report while the list
 * of reports is still loading, and repeats the request only if the list shows other settings or
 * another report, or if the first attempt failed. A fake adapter logs the records requests by
 * report id and holds back the list until answerReports is called. This lets the test compare the
 * requests made before the list arrives with the total afterwards.
 */
import { AxiosError } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import { defaultReport } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useApplications } from './useApplications';

const { solutionRecordsStore } = stores;
const application = { ...defaultApplication, id: 'a1', solution: 's1' };
const report = { ...defaultReport, id: 'r1', application: 'a1', solution: 's1' };
const filtered = { ...report, state: { filterWindow: { new_filters: { operator: 'and', conditions: [] } } } };

let storedReports: object[];
let recordRequests: string[];
let isFirstRefused: boolean;
let areReportsReady: Promise<void>;
let answerReports: () => void;

/** Forgets the requests so far, and holds back the next list of reports. */
function startAnew() {
  recordRequests = [];
  // The executor runs at once, so answerReports already belongs to the new promise when startAnew
  // returns.
  areReportsReady = new Promise<void>((resolve) => (answerReports = resolve));
}

beforeEach(() => {
  forgetWorkspace();
  startAnew();
  isFirstRefused = false;
  api.defaults.adapter = async (config) => {
    const response = { data: {} as unknown, status: 200, statusText: '', headers: {}, config };
    if (config.url?.startsWith('reports/')) {
      await areReportsReady;
      response.data = storedReports;
    } else if (config.url?.includes('records-for-report')) {
      const { report: id } = JSON.parse(config.data);
      recordRequests.push(id);
      if (isFirstRefused && recordRequests.length === 1) throw new AxiosError('Refused', undefined, config);
      // The number of the request is part of the record's id, which shows at the end whose answer
      // the store has kept.
      response.data = {
        records: [{ id: `${recordRequests.length}. answer for ${id}`, application_id: 'a1' }],
      };
    }
    return response;
  };
});

test.each([
  { what: 'is as it was', stored: [report], early: ['r1'], requests: ['r1'] },
  { what: 'has another filter', stored: [filtered], early: ['r1'], requests: ['r1', 'r1'] },
  { what: 'was deleted', stored: [{ ...report, id: 'r2' }], early: ['r1'], requests: ['r1', 'r2'] },
  { what: 'was refused at first', stored: [report], isRefused: true, early: ['r1'], requests: ['r1', 'r1'] },
  { what: 'was not open before', stored: [report], isNew: true, early: [], requests: ['r1'] },
])('the records are requested beside the reports; the report $what', async (row) => {
  // setReportId is a mock, so reportId stays empty and the second opening cannot take the report
  // from the context.
  const context = { solutionId: 's1', applicationId: 'a1', reportId: '', setReportId: vi.fn() };
  const { initApp } = runHook(useApplications, { context });
  // The first opening makes the report known; without it, as in the last row, there is nothing to
  // request early.
  if (!row.isNew) {
    storedReports = [report];
    answerReports();
    await initApp(application);
    startAnew();
  }
  storedReports = row.stored;
  isFirstRefused = row.isRefused ?? false;
  const load = initApp(application);
  // Gives the early request time to reach the adapter while the list is still held back.
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(recordRequests).toEqual(row.early);
  answerReports();
  await load;
  expect(recordRequests).toEqual(row.requests);
  const last = `${row.requests.length}. answer for ${row.requests.at(-1)}`;
  expect(solutionRecordsStore.getRecords('a1').map(({ id }) => id)).toEqual([last]);
});
