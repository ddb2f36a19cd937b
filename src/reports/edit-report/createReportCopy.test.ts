/*
 * Checks two promises of `createReportCopy`: a dashboard's copy gets tabs with fresh ids, and a
 * locked report's copy is unlocked and belongs to the copying member.
 */
import { expect, test } from 'vitest';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { createReportCopy } from './createReportCopy';

// Two new and two old ids make a set of 4 only if no two are equal. The last expectation guards
// against writing the new ids into the original's tabs.
test('the copy of a dashboard has new tabs, and a mapping from the old ones for its widgets', () => {
  const tabs = { tabs: [{ id: 'first' }, { id: 'second' }] };
  const dashboard = { id: 'report', label: 'Studio', view_mode: ReportView.dashboard, dashboard: { tabs } };
  const report = dashboard as unknown as ReportModel;
  const { copy, tabIds } = createReportCopy(report, 'Studio Copy', 'member');
  const newIds = copy.dashboard?.tabs?.tabs?.map(({ id }) => id) ?? [];
  expect(newIds).toEqual([tabIds.first, tabIds.second]);
  expect(new Set([...newIds, 'first', 'second']).size).toBe(4);
  expect(report.dashboard?.tabs?.tabs?.[0]?.id).toBe('first');
});

// The original has each flag and the owner set to the opposite of what is expected, so values
// merely carried over would fail.
test('the copy of a locked report is the own one of who copies it, and can be changed', () => {
  const original = { ...defaultReport, is_locked: true, is_default: true, owner: 'colleague' };
  const { copy } = createReportCopy(original, 'My Tasks', 'member');
  expect(copy).toMatchObject({ is_locked: false, is_default: false, owner: 'member' });
});
