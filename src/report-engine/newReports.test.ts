import { AxiosError } from 'axios';
import { expect, test, vi } from 'vitest';
import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import '@/stores/stores';
import { copyReport, createReport } from './newReports';

test('a dashboard that was copied without an answer gets its widgets, and no second copy', async () => {
  const original = { ...defaultReport, id: 'original', view_mode: ReportView.dashboard, label: 'Figures' };
  const stored: ReportModel[] = [original];
  vi.spyOn(SolutionService, 'getReportsByApplication').mockImplementation(async () => stored);
  vi.spyOn(ReportService, 'duplicateReport').mockImplementation(async (copy) => {
    stored.push({ ...original, ...copy, id: 'copy' });
    throw new AxiosError('Network Error');
  });
  vi.spyOn(DashboardService, 'getDashboardWidgets').mockResolvedValue([]);
  const duplicateWidgets = vi.spyOn(DashboardService, 'duplicateWidgets').mockResolvedValue(undefined);

  const { id } = await copyReport(original, { ...original, label: 'Copy' });
  expect([id, stored.length]).toEqual(['copy', 2]);
  expect(duplicateWidgets).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ new_report: 'copy' }));
});

/** A platform whose answer to the next new report is lost, together with the connection. */
function loseNextReport() {
  const stored: ReportModel[] = [];
  let isDown = false;
  const create = async (report: Partial<ReportModel>) => {
    stored.push({ ...defaultReport, ...report, id: 'new' });
    isDown = true;
    throw new AxiosError('Network Error');
  };
  vi.spyOn(ReportService, 'createReport').mockImplementation(create);
  vi.spyOn(ReportService, 'duplicateReport').mockImplementation(create);
  vi.spyOn(SolutionService, 'getReportsByApplication').mockImplementation(async () => {
    if (isDown) throw new AxiosError('Network Error');
    return stored;
  });
  const update = vi.spyOn(ReportService, 'updateReport').mockReset().mockResolvedValue(undefined);
  return { stored, update, reconnect: () => (isDown = false) };
}

test('a view that is wanted as a private one after a lost answer is seen by nobody else', async () => {
  const { stored, update, reconnect } = loseNextReport();
  const hide = vi.spyOn(ReportService, 'changeVisibility').mockImplementation(async (_id, isPublic) => ({
    ...stored[0]!,
    is_private: !isPublic,
  }));
  const view = { application: 'table', view_mode: ReportView.grid, label: 'Grid', parent_folder: 'folder' };
  await expect(createReport({ ...view, private_member: undefined })).rejects.toThrow();
  reconnect();
  const wanted = { ...view, private_member: 'me', parent_folder: undefined };
  expect(await createReport(wanted)).toMatchObject({ id: 'new', is_private: true });
  expect([hide.mock.calls, update.mock.calls]).toEqual([
    [['new', false]],
    [[{ parent_folder: null }, 'new']],
  ]);
});

test('a view that is changed after the answer to its copy was lost is copied as it is now', async () => {
  const { update, reconnect } = loseNextReport();
  const original = { ...defaultReport, id: 'changed', label: 'Figures' };
  await expect(copyReport(original, original)).rejects.toThrow();
  reconnect();
  const state = { rowSizeWindow: { size: 'large' } } as const;
  expect(await copyReport(original, { ...original, state })).toMatchObject({ id: 'new', state });
  expect(update.mock.calls).toEqual([[{ state }, 'new']]);
});
