import type { AxiosRequestConfig } from 'axios';
import type { AvailableFieldLimits, FieldLimits, SubItemsFieldLimits } from '@/model/fields/FieldLimits';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { isEmpty } from '@/utils/isEmpty';
import { api } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { readRecords } from './readRecords';
import { applicationPath, recordListPath, recordPath, SAVE_LIMIT } from './recordPaths';

export const FollowAction = { follow: 'follow', unfollow: 'unfollow' } as const;
export type FollowAction = (typeof FollowAction)[keyof typeof FollowAction];

type FieldValues = Record<string, unknown>;

interface Ranking {
  previous_record_id: string | null;
  next_record_id: string | null;
}

interface FlatFilter {
  operator: string;
  fields: { field: string; comparison: string; value: unknown }[];
  new_filters?: unknown;
}

export interface RecordListOptions {
  offset?: number;
  limit?: number;
  allRecords?: boolean;
  filter?: FlatFilter;
  sort?: SortRuleModel[];
}

export interface RecordsForReportOptions {
  applicationId: string;
  reportId: string;
  limit?: number;
  filter?: FilterGroupModel;
  /** Field slugs. */
  fields?: string[];
  isSuppressErrorAlert?: boolean;
}

export interface RecordsForReport {
  records: RecordModel[];
  related_records: RecordModel[];
}

interface ReportStateBeforeAndAfter {
  filter_from: unknown;
  filter_to: unknown;
  fields_from: string[];
  fields_to: string[];
  sort_from: SortRuleModel[];
  sort_to: SortRuleModel[];
}

/** A report's filter, fields and sort before and after a change. The response contains only what the change adds. */
export interface ReportSwitchRequest extends ReportStateBeforeAndAfter {
  use_new_filters: true;
  with_empty_values: true;
  include_system_fields: false;
  limit?: number;
  limit_from: number;
  limit_to: number | null;
  disable_sort?: true;
}

export interface ReportSwitchAnswer {
  add_records: RecordModel[];
  update_records: RecordModel[];
  related_records: RecordModel[];
}

export interface RecordsWithRelatedOptions {
  applicationID: string;
  recordID?: string;
  /** Slugs of linked-record fields whose records are also loaded. */
  relatedFieldsIDs?: string[];
  isSuppressErrorAlert?: boolean;
}

/** `record` when a record id was given, else `records`. */
export interface RecordsWithRelated {
  record?: RecordModel;
  records?: RecordModel[];
  related_records: RecordModel[];
}

/** 0 and false are valid filter values. */
function hasValue(value: unknown): boolean {
  return typeof value === 'number' || typeof value === 'boolean' || !isEmpty(value);
}

function recordListBody({ filter, sort }: RecordListOptions) {
  if (!filter && !sort) return undefined;
  const fields = filter?.fields.filter(({ value }) => hasValue(value)) ?? [];
  return {
    ...(filter && fields.length > 0 && { filter: { ...filter, fields } }),
    ...(sort?.length && { sort }),
  };
}

export class RecordService {
  /** `skipValidation`: the slugs of required fields that are hidden from the member. */
  static async createRecord(
    applicationId: string,
    record: FieldValues,
    partial = false,
    skipValidation: string[] = [],
    getFieldLabel?: AxiosRequestConfig['getFieldLabel'],
  ) {
    const url = query(applicationPath(applicationId) + Endpoint.RECORDS, {
      partial,
      skip_validation: skipValidation,
    });
    const options = { timeout: SAVE_LIMIT, getFieldLabel };
    return (await api.post<RecordModel>(url, { ...record, id: null }, options)).data;
  }

  static async getRecordById(applicationId: string, recordId: string) {
    return (await api.get<RecordModel>(recordPath(applicationId, recordId))).data;
  }

  static async fetchRecordById(applicationId: string, recordId: string) {
    return RecordService.getRecordById(applicationId, recordId);
  }

  static async getNewRecordTemplate(applicationId: string, values: FieldValues = {}) {
    const url = `${applicationPath(applicationId)}${Endpoint.RECORDS}template/`;
    return (await api.post<RecordModel>(url, values)).data;
  }

  /** Resolves to the record, which has a `deleted_date` now. */
  static async deleteRecord(applicationId: string, recordId: string) {
    return (await api.delete<RecordModel>(recordPath(applicationId, recordId))).data;
  }

  static async editSection(applicationId: string, structureLayout: StructureLayout) {
    const body = { structure_layout: structureLayout };
    return (await api.patch<ApplicationModel>(applicationPath(applicationId), body)).data;
  }

  /** Moves a card on a board: saves its new values and its position between the neighbouring cards. */
  static async moveRecord(
    recordId: string,
    applicationId: string,
    reportId: string,
    values: FieldValues,
    ranking?: Ranking,
  ) {
    const body = {
      id: recordId,
      ...values,
      ...(ranking && { ranking_params: { ...ranking, report_id: reportId } }),
    };
    return (await api.patch<RecordModel>(recordPath(applicationId, recordId), body)).data;
  }

  static async follow(recordId: string, applicationId: string, action: FollowAction) {
    await api.post(`${recordPath(applicationId, recordId)}${action}/`);
  }

  static async fetchRecordsByApplicationId(applicationId: string, options: RecordListOptions = {}) {
    const { offset = 0, limit = 0, allRecords } = options;
    const url = query(recordListPath(applicationId), {
      offset,
      limit,
      all: allRecords ? true : null,
    });
    return (await api.post<{ items: RecordModel[] }>(url, recordListBody(options))).data;
  }

  /** Without a limit the server need not sort: the app sorts the records itself. */
  static async fetchRecordsForReport({
    applicationId,
    reportId,
    limit,
    filter,
    fields,
    isSuppressErrorAlert,
  }: RecordsForReportOptions): Promise<RecordsForReport> {
    const body = {
      report: reportId,
      use_new_filters: true,
      fields,
      filter,
      disable_sort: limit ? undefined : true,
      limit,
    };
    const url = `${applicationPath(applicationId)}records-for-report/`;
    const { data } = await api.post<RecordsForReport>(url, body, { isSuppressErrorAlert });
    if (!Array.isArray(data.records)) throw new TypeError('Expected records from the server');
    return { records: readRecords(data.records), related_records: readRecords(data.related_records) };
  }

  static async fetchRecordsOnFilterSwitch(
    applicationId: string,
    request: ReportSwitchRequest,
  ): Promise<ReportSwitchAnswer> {
    const url = `${applicationPath(applicationId)}records-for-report-switch/`;
    const { data } = await api.post<ReportSwitchAnswer>(url, request);
    return {
      add_records: readRecords(data.add_records),
      update_records: readRecords(data.update_records),
      related_records: readRecords(data.related_records),
    };
  }

  static async fetchDeletedRecordsByApplication(solutionId: string, applicationId: string) {
    const body = { solution_id: solutionId, application_id: applicationId };
    return (await api.post<RecordModel[]>(Endpoint.RECYCLE_BIN_DELETED_RECORDS, body)).data;
  }

  static async fetchRecordsWithRelated({
    applicationID,
    recordID,
    relatedFieldsIDs = [],
    isSuppressErrorAlert = false,
  }: RecordsWithRelatedOptions) {
    const address = recordID
      ? recordPath(applicationID, recordID) + Endpoint.RECORD_WITH_RELATED
      : applicationPath(applicationID) + Endpoint.RECORDS + Endpoint.RECORDS_WITH_RELATED;
    // The server expects "fields" for a single id and "fields[]" for several.
    const name = relatedFieldsIDs.length === 1 && relatedFieldsIDs[0] ? 'fields' : 'fields[]';
    const url = query(address, { [name]: relatedFieldsIDs, use_new_filters: true });
    return (await api.get<RecordsWithRelated>(url, { isSuppressErrorAlert })).data;
  }

  static async fetchFieldsLimit() {
    return (await api.get<FieldLimits>(Endpoint.LIMITS)).data;
  }

  static async fetchAvailableFieldLimits(applicationId: string) {
    const url = applicationPath(applicationId) + Endpoint.AVAILABLE_LIMITS;
    return (await api.post<AvailableFieldLimits>(url)).data;
  }

  static async fetchAvailableSubItemFieldLimits(applicationId: string, fieldSlug: string) {
    const url = applicationPath(applicationId) + Endpoint.SUBITEM_AVAILABLE_LIMITS;
    return (await api.post<SubItemsFieldLimits>(url, { field_slug: fieldSlug })).data;
  }
}
