import { AxiosError } from 'axios';
import { expect, test, vi } from 'vitest';
import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import '@/stores/stores';
import { copyReport } from './newReports';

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
