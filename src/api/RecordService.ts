import type { AxiosRequestConfig } from 'axios';
import * as v from 'valibot';
import { DateModes } from '@/model/fields/DateModes';
import { isRecordDeleted } from '@/model/records/RecordModel';
import { Comparisons } from '@/model/reports/Comparisons';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { type AlertOption, api, quietly, unlessDeleted } from './api';
import { applicationRepairs } from './applicationRepairs';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { readAvailableLimits, readLimits, readSubItemLimits } from './readLimits';
import { findRecord, readRecord, readRecords, readValues, Records, RelatedRecords } from './readRecords';
import { applicationPath, recordListPath, recordPath, SAVE_LIMIT } from './recordPaths';
import { recover, sendRepeatable } from './recoveries';
import { readBody, required } from './repairs';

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

export interface RecordListOptions extends AlertOption {
  offset?: number;
  limit?: number;
  allRecords?: boolean;
  /** The slugs of the fields that are needed; without them, the platform sends all. */
  fields?: readonly string[];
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

const RecordsForReport = v.object({ records: Records, related_records: RelatedRecords });
export type RecordsForReport = v.InferOutput<typeof RecordsForReport>;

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

const ReportSwitchAnswer = v.object({
  add_records: Records,
  update_records: Records,
  related_records: RelatedRecords,
});
export type ReportSwitchAnswer = v.InferOutput<typeof ReportSwitchAnswer>;

export interface RecordsWithRelatedOptions extends AlertOption {
  applicationID: string;
  recordID?: string;
  /** Slugs of linked-record fields whose records are also loaded. */
  relatedFieldsIDs?: string[];
}

/** `record` when a record id was given, else `records`. */
const RecordsWithRelated = v.object({
  record: v.optional(v.pipe(v.unknown(), v.transform(findRecord))),
  records: v.optional(Records),
  related_records: RelatedRecords,
});

const RecordPage = v.object({ items: Records });

function recordListBody({ filter, sort }: RecordListOptions) {
  if (!filter && !sort) return undefined;
  const fields = filter?.fields.filter(({ value }) => !isEmptyValue(value)) ?? [];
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
    const options = { timeout: SAVE_LIMIT, getFieldLabel, mayBeDeleted: true };
    return readRecord((await api.post(url, { ...record, id: null }, options)).data);
  }

  static async getRecordById(applicationId: string, recordId: string, alerts?: AlertOption) {
    return readRecord((await api.get(recordPath(applicationId, recordId), alerts)).data);
  }

  static async fetchRecordById(applicationId: string, recordId: string) {
    return RecordService.getRecordById(applicationId, recordId);
  }

  static async getNewRecordTemplate(applicationId: string, values: FieldValues = {}) {
    const url = `${applicationPath(applicationId)}${Endpoint.RECORDS}template/`;
    return readValues((await api.post(url, values, { isLoad: true })).data);
  }

  /** Resolves to the record, which has a `deleted_date` now; to undefined when it was gone already. */
  static deleteRecord(applicationId: string, recordId: string) {
    return unlessDeleted(async (option) =>
      readRecord((await api.delete(recordPath(applicationId, recordId), option)).data),
    ).catch((error: unknown) =>
      recover(error, async () => {
        // It is not sent again: its followers would be told twice.
        const record = await RecordService.getRecordById(applicationId, recordId, quietly);
        return isRecordDeleted(record) ? record : undefined;
      }),
    );
  }

  static async editSection(applicationId: string, structureLayout: StructureLayout) {
    const body = { structure_layout: structureLayout };
    return required(applicationRepairs.item((await api.patch(applicationPath(applicationId), body)).data));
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
    const url = recordPath(applicationId, recordId);
    const { data } = await sendRepeatable((alerts) =>
      api.patch(url, body, { timeout: SAVE_LIMIT, ...alerts }),
    );
    return readRecord(data);
  }

  static async follow(recordId: string, applicationId: string, action: FollowAction) {
    const url = `${recordPath(applicationId, recordId)}${action}/`;
    await sendRepeatable((alerts) => api.post(url, undefined, alerts));
  }

  static async fetchRecordsByApplicationId(applicationId: string, options: RecordListOptions = {}) {
    const { offset = 0, limit = 0, allRecords, fields, isSuppressErrorAlert } = options;
    const url = query(recordListPath(applicationId), {
      offset,
      limit,
      all: allRecords ? true : null,
      fields,
    });
    const config = { isLoad: true, isSuppressErrorAlert };
    return readBody(RecordPage, (await api.post(url, recordListBody(options), config)).data);
  }

  /** The records that were created yesterday or today. */
  static async fetchLatestRecords(applicationId: string) {
    const value = { date_mode: DateModes.yesterday };
    const isLatest = { field: 'first_created', comparison: Comparisons.is_on_or_after, value };
    const filter = { operator: 'and', fields: [isLatest] };
    return (await RecordService.fetchRecordsByApplicationId(applicationId, { filter })).items;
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
    return readBody(
      RecordsForReport,
      (await api.post(url, body, { isLoad: true, isSuppressErrorAlert })).data,
    );
  }

  static async fetchRecordsOnFilterSwitch(
    applicationId: string,
    request: ReportSwitchRequest,
  ): Promise<ReportSwitchAnswer> {
    const url = `${applicationPath(applicationId)}records-for-report-switch/`;
    return readBody(ReportSwitchAnswer, (await api.post(url, request, { isLoad: true })).data);
  }

  static async fetchDeletedRecordsByApplication(solutionId: string, applicationId: string) {
    const body = { solution_id: solutionId, application_id: applicationId };
    return readRecords((await api.post(Endpoint.RECYCLE_BIN_DELETED_RECORDS, body, { isLoad: true })).data);
  }

  static async fetchRecordsWithRelated({
    applicationID,
    recordID,
    relatedFieldsIDs = [],
    ...alerts
  }: RecordsWithRelatedOptions) {
    const address = recordID
      ? recordPath(applicationID, recordID) + Endpoint.RECORD_WITH_RELATED
      : applicationPath(applicationID) + Endpoint.RECORDS + Endpoint.RECORDS_WITH_RELATED;
    // The server expects "fields" for a single id and "fields[]" for several.
    const name = relatedFieldsIDs.length === 1 && relatedFieldsIDs[0] ? 'fields' : 'fields[]';
    const url = query(address, { [name]: relatedFieldsIDs, use_new_filters: true });
    return readBody(RecordsWithRelated, (await api.get(url, alerts)).data);
  }

  static async fetchFieldsLimit() {
    return readLimits((await api.get(Endpoint.LIMITS)).data);
  }

  static async fetchAvailableFieldLimits(applicationId: string, alerts?: AlertOption) {
    const url = applicationPath(applicationId) + Endpoint.AVAILABLE_LIMITS;
    return readAvailableLimits((await api.post(url, undefined, { isLoad: true, ...alerts })).data);
  }

  static async fetchAvailableSubItemFieldLimits(applicationId: string, fieldSlug: string) {
    const url = applicationPath(applicationId) + Endpoint.SUBITEM_AVAILABLE_LIMITS;
    return readSubItemLimits((await api.post(url, { field_slug: fieldSlug }, { isLoad: true })).data);
  }
}
