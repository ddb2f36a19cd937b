/*
 * Runs `useReportName` against a store with two reports and checks which names it accepts.
 */
import { expect, test } from 'vitest';
import { defaultReport } from '@/model/reports/ReportModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useReportName } from './useReportName';

// Spaces around a name do not make it unique, a blank one is refused, and a report may keep its
// own name.
test.each([
  { name: 'Board', isValid: false },
  { name: ' Board ', isValid: false },
  { name: 'Board', ownName: 'Board', isValid: true },
  { name: 'Of another table', isValid: true },
  { name: ' ', isValid: false },
])('$name is a valid name for the view $ownName: $isValid', ({ name, ownName, isValid }) => {
  const report = (label: string, application: string) => ({
    ...defaultReport,
    id: label,
    label,
    application,
  });
  // The hook runs in application `a`, so the report in `b` does not take its name there.
  stores.reportListStore.setReports([report('Board', 'a'), report('Of another table', 'b')]);
  const state = runHook(() => useReportName(name, ownName), { context: { applicationId: 'a' } });
  expect(state.isValid).toBe(isValid);
});
