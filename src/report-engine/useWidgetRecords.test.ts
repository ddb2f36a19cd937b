/*
 * Checks which limit, filter and fields a widget puts in its request, given the settings it has
 * stored and those its report has now. Settings that equal the stored ones are left out of the
 * request.
 */
import { expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import { defaultReport, type ReportState } from '@/model/reports/ReportModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useWidgetRecords } from './useWidgetRecords';

const open = { field: 'status', comparison: 'is_any_of', value: ['open'] } as const;
const urgent = { field: 'priority', comparison: 'is_any_of', value: ['urgent'] } as const;
const all = (...conditions: (typeof open | typeof urgent)[]) => ({ operator: 'and', conditions }) as const;
const byDate = { field: 'due', direction: 'desc' } as const;

const display_options = { records_limit: { enabled: true, limit: 5 } };
/**
 * Holds the same filter and sort rules as the report's state below, under the widget's own key
 * names. A row without changes therefore has nothing to report as different.
 */
const saved = { filter_window: { new_filters: all(open) }, sort_window: { sort: [byDate] } };
const state = {
  fieldsWindow: { visibleFields: ['title'] },
  filterWindow: { new_filters: all(open) },
  sortWindow: { sort: [byDate] },
} as unknown as ReportState;

// A limit makes the difference for filter widgets: with the limit of 5, the request carries both
// open and urgent, because filtering after the cut could leave too few records. An unknown sort
// order drops the limit instead, so all records come. A drill-in sends its report's filter and the
// fields it uses: title is visible, status is filtered, due is sorted by.
test.each([
  { what: 'a list', params: saved, asked: {} },
  {
    what: 'a list that a filter widget narrows: its part is applied here',
    params: { ...saved, filter: all(urgent) },
    asked: {},
  },
  {
    what: 'a list whose filter is changed only on this device',
    params: saved,
    changes: { filterWindow: { new_filters: all(urgent) } },
    asked: { filter: all(urgent) },
  },
  {
    what: 'a list whose limit is switched off',
    params: { ...saved, display_options: { records_limit: { enabled: false, limit: 5 } } },
    asked: {},
  },
  { what: 'a limited list', params: { ...saved, display_options }, asked: { limit: 5 } },
  {
    what: 'a limited list that a filter widget narrows',
    params: { ...saved, display_options, filter: all(urgent) },
    asked: { limit: 5, filter: all(open, urgent) },
  },
  {
    what: 'a limited list in an order that the platform does not know',
    params: { ...saved, display_options },
    changes: { sortWindow: { sort: [{ ...byDate, direction: 'asc' }] } },
    asked: {},
  },
  {
    what: 'a drill-in',
    mode: 'drillIn' as const,
    params: { filter: all(open) },
    asked: { filter: all(open), fields: ['title', 'status', 'due'] },
  },
])('$what requests $asked', async ({ mode = 'module' as const, params, changes, asked }) => {
  const fetch = vi
    .spyOn(RecordService, 'fetchRecordsForReport')
    .mockResolvedValue({ records: [], related_records: [] });
  // As in the form of a linked record.
  const context = { mode, applicationId: 'linked', reportId: 'widget', widgetParams: params };
  const { loadWidgetRecords } = runHook(useWidgetRecords, { context });
  const changed = { ...state, ...changes } as ReportState;
  // The report belongs to app while the context says linked; the request must follow the report.
  stores.reportStore.setCurrentReport({ ...defaultReport, id: 'widget', application: 'app', state: changed });
  await loadWidgetRecords();
  // Keys with the value undefined count as absent in this comparison.
  expect(fetch).toHaveBeenLastCalledWith({ applicationId: 'app', reportId: 'widget', ...asked });
});
