import type { ReportModel } from '@/model/reports/ReportModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { AccountEntries, api } from './api';
import { Endpoint } from './Endpoint';
import { newReportTemplate } from './newReportTemplate';
import { path } from './path';
import { query } from './query';
import { sendDeletion } from './recoveries';
import { required } from './repairs';
import { reportRepairs } from './reportRepairs';

export class ReportService {
  static async getReport(reportId: string) {
    return required(reportRepairs.item((await api.get(Endpoint.REPORT + path`${reportId}/`)).data));
  }

  static async createReport(report: Partial<ReportModel>) {
    const body = { ...report, id: null, create_private_report_if_empty: false };
    return required(reportRepairs.item((await api.post(Endpoint.REPORT, body)).data));
  }

  static async createEmptyReport(solutionId: string, applicationId: string) {
    const body = { ...newReportTemplate(), solution: solutionId, application: applicationId };
    return required(reportRepairs.item((await api.post(Endpoint.REPORT, body)).data));
  }

  static async duplicateReport(report: Omit<ReportModel, 'id'>) {
    return required(reportRepairs.item((await api.post(Endpoint.REPORT, { ...report, id: null })).data));
  }

  static async deleteReport(reportId: string) {
    await sendDeletion((option) => api.delete(Endpoint.REPORT + path`${reportId}/`, option));
  }

  static async editReportName(reportId: string, label: string) {
    const body = { id: reportId, label };
    const { data } = await api.patch(Endpoint.REPORT + path`${reportId}/`, body);
    return required(reportRepairs.item(data));
  }

  /** Saves changed settings, except while a template is previewed. */
  static async updateReport(changes: Partial<ReportModel>, reportId: string) {
    if (await keyValueStore.getItem(AccountEntries.template)) return;
    await api.patch(query(Endpoint.REPORT + path`${reportId}/`, { return_data: false }), changes);
  }

  static async changeVisibility(reportId: string, isPublic: boolean) {
    const url = Endpoint.REPORT + path`${reportId}/visibility/`;
    return required(reportRepairs.item((await api.post(url, { public: isPublic })).data));
  }
}
