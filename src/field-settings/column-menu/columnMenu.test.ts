/*
 * Runs the grouping and filter hooks of the column menu against real stores, with the services and
 * navigation replaced. The grouping test reads what would be saved, the filter test what the
 * opened screen would receive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { defaultReport } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { navigate } from '@/navigation/navigationRef';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useAddFilter } from './useAddFilter';
import { useGroupBy } from './useGroupBy';

// Turns navigate into a mock, so that its last call can be inspected and no screen is needed.
vi.mock('@/navigation/navigationRef');

const by = (field: string) => ({ field, direction: SortDirection.asc });
const condition = { field: 'title', comparison: 'is', value: 'x' } as const;
const new_filters: FilterGroupModel = { operator: Operator.Or, conditions: [condition] };
/**
 * Starts with one group and one condition joined by Or, so the tests can tell whether existing
 * settings survive.
 */
const report = {
  ...defaultReport,
  id: 'r',
  application: 'a',
  owner: 'm1',
  state: {
    groupbyWindow: { group: [by('title')], collapsed: {} },
    filterWindow: { opened: false, new_filters },
  },
};
const city: FieldModel = { slug: 'city', label: 'City', field_type: 'textfield', params: {} };
const context = { reportId: 'r', applicationId: 'a' };

beforeEach(() => {
  stores.memberStore.setCurrentMemberId('m1');
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a', structure: [city] });
  stores.reportStore.setCurrentReport(report);
  // The service answers with the same report as the store holds, so a fresh read does not change
  // the starting point.
  vi.spyOn(SolutionService, 'getReportsByApplication').mockResolvedValue([report]);
});
afterEach(() => vi.restoreAllMocks());

test.each([
  { slug: 'city', isGrouped: true, group: [by('title'), by('city')] },
  { slug: 'title', isGrouped: false, group: [] },
])('grouping by $slug ($isGrouped) keeps the other groups', async ({ slug, isGrouped, group }) => {
  const save = vi.spyOn(ReportService, 'updateReport').mockResolvedValue();
  await runHook(useGroupBy, { context })(slug, isGrouped);
  // Arrays must match in length too: the empty group of the second case proves that the title was
  // removed.
  expect(save.mock.calls[0]?.[0]).toMatchObject({ state: { groupbyWindow: { group } } });
});

test('a filter on a column opens below the conditions that the view has', () => {
  // The Or must be kept and the new condition must come last, with the first comparison of a text
  // field and no value yet.
  runHook(useAddFilter, { context })(city);
  expect(vi.mocked(navigate).mock.lastCall?.[1]).toMatchObject({
    filterData: {
      operator: Operator.Or,
      conditions: [condition, { field: 'city', comparison: 'is', value: null }],
    },
  });
});
