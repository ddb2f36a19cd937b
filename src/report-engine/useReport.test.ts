/*
 * Checks which report becomes current when a table opens: the first wanted id that the table has,
 * else its first report by order. The request for the reports is mocked.
 */
import { expect, test, vi } from 'vitest';
import { SolutionService } from '@/api/SolutionService';
import { defaultReport } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useReport } from './useReport';

test.each([
  { wanted: ['c', 'b'], opened: 'c' }, // such as that of a link, and the one that was open last
  { wanted: ['deleted', undefined, 'b'], opened: 'b' },
  { wanted: ['elsewhere'], opened: 'a' },
  { wanted: [], opened: 'a' },
])('of the reports $wanted, a table opens with $opened', async ({ wanted, opened }) => {
  const report = (id: string, order: number, application = 'app') =>
    ({ ...defaultReport, id, order, application }) as const;
  // Without the sort, the fallback would be 'c', which is listed first; without the filter by
  // application, it would be 'elsewhere', whose order of 0 is the lowest. Only both together give
  // 'a'.
  const reports = [report('c', 3), report('elsewhere', 0, 'other'), report('b', 2), report('a', 1)];
  vi.spyOn(SolutionService, 'getReportsByApplication').mockResolvedValue(reports);
  const { setCurrentReport } = runHook(useReport);
  const { id } = await setCurrentReport('s', { ...defaultApplication, id: 'app' }, ...wanted);
  expect(id).toBe(opened);
});
