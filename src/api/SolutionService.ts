import * as v from 'valibot';
import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { filterMap } from '@/utils/lists';
import { AccountEntries, api, type AlertOption, getUnlessDeleted, quietly } from './api';
import { applicationRepairs } from './applicationRepairs';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { query } from './query';
import { applicationPath } from './recordPaths';
import { sendDeletion, sendRepeatable } from './recoveries';
import { readBody, required, validItems } from './repairs';
import { reportRepairs } from './reportRepairs';
import { requestSignal } from './requestSignal';
import { solutionRepairs } from './solutionRepairs';

const SOLUTION_FIELDS = [
  'id',
  'name',
  'slug',
  'hidden',
  'logo_icon',
  'logo_color',
  'permissions',
  'last_access',
  'members_count',
];

const WithApplications = v.looseObject({ applications: v.unknown() });
const Copy = v.looseObject({ solution: v.unknown(), applications: v.unknown() });
const ViewedObjects = validItems(v.looseObject({ solution_id: v.nullish(v.string()) }));

export interface DuplicateSolutionOptions {
  /** The workspace's id. */
  account: string;
  duplicate_comments: boolean;
  duplicate_records: boolean;
  name: string;
  solution: string;
}

interface ViewedObject {
  object_id: string;
  object_type: string;
  solution_id: string;
}

export class SolutionService {
  static async getSolutions(options?: AlertOption, fields: string[] = SOLUTION_FIELDS) {
    const accountId = (await keyValueStore.getItem(AccountEntries.account)) ?? '';
    const url = query(Endpoint.SOLUTIONS_ACCOUNT + encodeURIComponent(accountId), { fields });
    // Also while a template of another workspace is previewed.
    const headers = accountId ? { 'account-id': accountId } : {};
    const { data } = await api.get(url, { headers, signal: requestSignal.current, ...options });
    return solutionRepairs.list(data);
  }

  static async getSolution(solutionId: string, fields: string[] = SOLUTION_FIELDS) {
    const url = query(Endpoint.SOLUTIONS + path`${solutionId}/`, { fields });
    return solutionRepairs.parts((await api.get(url)).data);
  }

  /** With their creators, who are not part of the list. */
  static getSolutionsWithOrigin(options?: AlertOption) {
    return SolutionService.getSolutions(options, [...SOLUTION_FIELDS, 'created_by']);
  }

  /** Some keys of the solution as it is stored now; undefined when it was deleted. */
  static async getStoredSolution(solutionId: string, keys: readonly (keyof SolutionModel)[]) {
    const fields = ['id', 'delete_date', ...keys];
    const stored = await getUnlessDeleted(query(Endpoint.SOLUTIONS + path`${solutionId}/`, { fields }));
    const solution = stored === undefined ? undefined : solutionRepairs.item(stored);
    return solution?.delete_date ? undefined : solution;
  }

  static async createSolution(logoColor: string, logoIcon: string) {
    const body = { logo_color: logoColor, logo_icon: logoIcon };
    const { data } = await api.post(Endpoint.SOLUTIONS, body);
    const { applications } = readBody(WithApplications, data);
    return { ...required(solutionRepairs.item(data)), applications: applicationRepairs.list(applications) };
  }

  static async setSolutionField(solutionId: string, values: Partial<SolutionModel>) {
    const url = Endpoint.SOLUTIONS + path`${solutionId}/`;
    return required(solutionRepairs.changes((await api.patch(url, values)).data));
  }

  static async duplicateSolution(solutionId: string, options: DuplicateSolutionOptions) {
    const url = Endpoint.SOLUTIONS + path`${solutionId}/duplicate/`;
    const { solution, applications } = readBody(Copy, (await api.post(url, options)).data);
    return {
      solution: required(solutionRepairs.item(solution)),
      applications: applicationRepairs.list(applications),
    };
  }

  /** Resolves to the solution, which has a `delete_date` now; to undefined when it was gone already. */
  static deleteSolutionToRecycleBinById(solutionId: string) {
    return sendDeletion(async (option) => {
      const url = Endpoint.SOLUTIONS + path`${solutionId}/mark_as_deleted/`;
      return required(solutionRepairs.item((await api.post(url, undefined, option)).data));
    });
  }

  static async updatePermission(permissions: PermissionsModel, solutionId: string) {
    const url = Endpoint.SOLUTIONS + path`${solutionId}/permissions/`;
    await sendRepeatable((alerts) => api.put(url, permissions, alerts));
  }

  /** The ids of the most recently opened solutions, latest first. */
  static async getRecentSolutions() {
    const url = query(Endpoint.RECENTLY_ACCESSED, { object_type: 'solution', limit: 6 });
    const viewed = readBody(ViewedObjects, (await api.get(url)).data);
    return [...new Set(filterMap(viewed, (entry) => entry.solution_id))];
  }

  static async markAsViewed(viewed: ViewedObject) {
    await api.post(Endpoint.MARK_AS_VIEWED, viewed, quietly);
  }

  static async getReports(solutionId: string) {
    return reportRepairs.list((await api.get(Endpoint.REPORTS + encodeURIComponent(solutionId))).data);
  }

  static async getReportsByApplication(applicationId: string, options?: AlertOption) {
    const url = Endpoint.APP_REPORTS + encodeURIComponent(applicationId);
    return reportRepairs.list((await api.get(url, options)).data);
  }

  static async updateReportKanban(reportId: string, kanbanState: ReportModel['kanban_state']) {
    const { data } = await api.patch(Endpoint.REPORT + path`${reportId}/`, { kanban_state: kanbanState });
    return required(reportRepairs.item(data));
  }

  static async updateReportState(reportId: string, state: ReportState) {
    const { data } = await api.patch(Endpoint.REPORT + path`${reportId}/`, { state });
    return required(reportRepairs.item(data));
  }

  static async updateReportsOrder(order: unknown) {
    return (await api.post(Endpoint.ORDER, { order })).data;
  }

  /** Resolves to the application without the field; to undefined when one of them was gone already. */
  static deleteFieldFromReport(applicationId: string, slug: string) {
    return sendDeletion(async (option) => {
      const { data } = await api.post(`${applicationPath(applicationId)}delete_field/`, { slug }, option);
      return required(applicationRepairs.item(data));
    });
  }
}
