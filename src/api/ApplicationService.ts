import type { AxiosRequestConfig } from 'axios';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { api, quietly, type AlertOption } from './api';
import { applicationRepairs } from './applicationRepairs';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { applicationPath, recordPath, SAVE_LIMIT } from './recordPaths';
import { requestSignal } from './requestSignal';

const APPLICATION_LIST_PATH = query(Endpoint.APPLICATIONS, {
  fields: [
    'id',
    'name',
    'order',
    'hidden',
    'settings',
    'solution',
    'structure',
    'structure_layout',
    'field_permissions',
  ],
});

export class ApplicationService {
  static async getApplications(alerts?: AlertOption) {
    const options = { signal: requestSignal.current, ...alerts };
    return applicationRepairs.list((await api.get(APPLICATION_LIST_PATH, options)).data || []);
  }

  /** The workspace's own applications, such as those of members and teams. */
  static async getSystemApplications() {
    const url = query(APPLICATION_LIST_PATH, { system: true });
    return applicationRepairs.list((await api.get(url, { signal: requestSignal.current })).data || []);
  }

  static async getApplicationById(applicationId: string) {
    const url = applicationPath(applicationId);
    const application = applicationRepairs.item((await api.get(url, quietly)).data);
    if (!application) throw new TypeError('Expected an application from the server');
    return application;
  }

  /** Resolves to the applications with linked-record fields that point to this one. */
  static async isDeleteSafe(applicationId: string) {
    const url = `${applicationPath(applicationId)}delete_is_safe/`;
    return (await api.get<{ linked_applications: Pick<ApplicationModel, 'id' | 'name'>[] }>(url)).data;
  }

  static async deleteApplication(applicationId: string) {
    await api.delete(applicationPath(applicationId));
  }

  static async editApplicationName(applicationId: string, name: string) {
    const { data } = await api.patch<ApplicationModel>(applicationPath(applicationId), { name });
    return applicationRepairs.changes(data);
  }

  static async editApplicationIcon(applicationId: string, icon: string) {
    await api.patch(applicationPath(applicationId), { icon });
  }

  static async duplicateApplication(applicationId: string, name: string, duplicateRecords: boolean) {
    const url = `${applicationPath(applicationId)}duplicate/`;
    const body = { name, duplicate_records: duplicateRecords };
    return (await api.post<{ application: ApplicationModel; reports: ReportModel[] }>(url, body)).data;
  }

  /** Saves a single field's value when its slug is given, else all values, keyed by slug. */
  static async saveApplicationRecordField(
    applicationId: string,
    recordId: string,
    fieldSlug: string | null | undefined,
    values: unknown,
    getFieldLabel?: AxiosRequestConfig['getFieldLabel'],
  ) {
    const url = recordPath(applicationId, recordId);
    const changes = fieldSlug ? { [fieldSlug]: values } : (values as Record<string, unknown>);
    const body = { id: recordId, ...changes };
    return (await api.patch<RecordModel>(url, body, { timeout: SAVE_LIMIT, getFieldLabel })).data;
  }

  /** Saves a select field with changed choices. For any other field see `FieldService.changeField`. */
  static async changeField(field: FieldModel, applicationId: string) {
    await api.put(`${applicationPath(applicationId)}change_field/`, {
      ...field,
      disabled: false,
      icon: 'select-single-inverse',
      nested: [],
      pattern: null,
      placeholder: 'Select value',
    });
  }

  static async changeStructureLayout(applicationId: string, structureLayout: StructureLayout) {
    await api.patch(applicationPath(applicationId), { structure_layout: structureLayout });
  }

  /** Moves the application before the given one, or to the end. */
  static async sort(applicationId: string, nextSiblingId: string | null) {
    const body = { application: applicationId, next_sibling: nextSiblingId };
    const { data } = await api.post<{ id: string; order: number }[]>(`${Endpoint.APPLICATIONS}sort/`, body);
    return data[0];
  }

  static async addApplication(solutionId: string, name: string) {
    const body = { name, solution: solutionId, structure: [] };
    return (await api.post<ApplicationModel>(Endpoint.APPLICATIONS, body)).data;
  }

  static async moveApplicationToSolution(applicationId: string, solutionId: string) {
    const url = `${applicationPath(applicationId)}move/`;
    return (await api.post<{ application: ApplicationModel }>(url, { solution: solutionId })).data;
  }
}
