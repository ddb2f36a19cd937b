import type { ReportModel } from '@/model/reports/ReportModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { AccountEntries, api } from './api';
import { Endpoint } from './Endpoint';
import { newReportTemplate } from './newReportTemplate';
import { path } from './path';
import { query } from './query';
import { reportRepairs } from './reportRepairs';

export class ReportService {
  static async getReport(reportId: string) {
    return reportRepairs.changes((await api.get<ReportModel>(Endpoint.REPORT + path`${reportId}/`)).data);
  }

  static async createReport(report: Partial<ReportModel>) {
    const body = { ...report, id: null, create_private_report_if_empty: false };
    return (await api.post<ReportModel>(Endpoint.REPORT, body)).data;
  }

  static async createEmptyReport(solutionId: string, applicationId: string) {
    const body = { ...newReportTemplate(), solution: solutionId, application: applicationId };
    return (await api.post<ReportModel>(Endpoint.REPORT, body)).data;
  }

  static async duplicateReport(report: Omit<ReportModel, 'id'>) {
    return (await api.post<ReportModel>(Endpoint.REPORT, { ...report, id: null })).data;
  }

  static async deleteReport(reportId: string) {
    await api.delete(Endpoint.REPORT + path`${reportId}/`);
  }

  static async editReportName(reportId: string, label: string) {
    return (await api.patch<ReportModel>(Endpoint.REPORT + path`${reportId}/`, { id: reportId, label })).data;
  }

  /** Saves changed settings, except while a template is previewed. */
  static async updateReport(changes: Partial<ReportModel>, reportId: string) {
    if (await keyValueStore.getItem(AccountEntries.template)) return;
    await api.patch(query(Endpoint.REPORT + path`${reportId}/`, { return_data: false }), changes);
  }

  static async changeVisibility(reportId: string, isPublic: boolean) {
    return (
      await api.post<ReportModel>(Endpoint.REPORT + path`${reportId}/visibility/`, { public: isPublic })
    ).data;
  }
}
