import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { PartialRecordModel, RecordModel } from '@/model/records/RecordModel';
import { RecordCollection } from './RecordCollection';

type Records = readonly RecordModel[];

const noRecords: Records = [];

/**
 * The loaded records by application, and the ids of the records in each report. Records are immutable: a change
 * replaces only the changed records.
 */
export class SolutionRecordsStore {
  recordMaps = new Map<string, RecordCollection>();
  reportRecordMaps = new Map<string, ReadonlySet<string>>();

  /** Observers of a record are only notified of changes to that record. */
  getRecord = computedFn((applicationId: string, recordId: string) =>
    this.recordMaps.get(applicationId)?.get(recordId),
  );

  availableRecordsForReport = computedFn((applicationId: string, reportId: string): Records => {
    const ids = this.reportRecordMaps.get(reportId);
    const records = this.availableRecords(applicationId);
    return ids ? records.filter((record) => ids.has(record.id)) : records;
  });

  /**
   * False when records of the report are missing: they did not arrive, or another screen has replaced those of the
   * application, which all reports share.
   */
  hasRecordsOfReport = computedFn((applicationId: string, reportId: string): boolean => {
    const held = this.recordMaps.get(applicationId);
    const ids = this.reportRecordMaps.get(reportId);
    if (!ids) return false;
    for (const id of ids) if (!held?.get(id)) return false;
    return true;
  });

  constructor() {
    makeAutoObservable(
      this,
      {
        recordMaps: observable.shallow,
        reportRecordMaps: observable.shallow,
        getRecord: false,
        availableRecordsForReport: false,
        hasRecordsOfReport: false,
      },
      { autoBind: true },
    );
  }

  getRecords(applicationId: string): Records {
    return this.recordMaps.get(applicationId)?.all ?? noRecords;
  }

  /** The records that are not in the trash. */
  availableRecords(applicationId: string): Records {
    return this.recordMaps.get(applicationId)?.available ?? noRecords;
  }

  getRecordsForReport(reportId: string): string[] {
    return [...(this.reportRecordMaps.get(reportId) ?? [])];
  }

  setRecords(applicationId: string, records: Records) {
    this.recordMaps.set(applicationId, new RecordCollection(records));
  }

  /** Merges the records into the stored ones, and adds new ones. */
  mergeRecords(applicationId: string, records: Records) {
    const held = this.recordMaps.get(applicationId);
    if (held) held.put(records.map((record) => ({ ...held.get(record.id), ...record })));
    else this.setRecords(applicationId, records);
  }

  addRecord(applicationId: string, record: RecordModel) {
    this.addRecords(applicationId, [record]);
  }

  /** Adds new records; stored ones are not changed. */
  addRecords(applicationId: string, records: Records) {
    const added = records.filter((record) => record.application_id === applicationId);
    if (added.length === 0) return;
    const held = this.recordMaps.get(applicationId);
    if (held) held.put(added.filter((record) => !held.get(record.id)));
    else this.setRecords(applicationId, added);
  }

  updateRecordsValues(applicationId: string, changes: PartialRecordModel) {
    const records = this.recordMaps.get(applicationId);
    const record = records?.get(changes.id);
    if (record) records?.put([{ ...record, ...changes }]);
  }

  updateRecordsValueByApplicationId(applicationId: string, slug: string, values: Record<string, unknown>) {
    const records = this.recordMaps.get(applicationId);
    const changed = Object.entries(values).flatMap(([id, value]) => {
      const record = records?.get(id);
      return record ? [{ ...record, [slug]: value }] : [];
    });
    records?.put(changed);
  }

  updateRecord(applicationId: string, recordId: string, record: RecordModel) {
    this.recordMaps.get(applicationId)?.put([{ ...record, id: recordId }]);
  }

  /** Replaces a deleted record by the server's version, which has a deletion date. */
  changeRecordInRecords(applicationId: string, recordId: string, record: RecordModel) {
    this.updateRecord(applicationId, recordId, record);
  }

  removeRecordById(applicationId: string, recordId: string) {
    this.recordMaps.get(applicationId)?.remove(recordId);
  }

  /** Clears all records but keeps the record ids of each report. */
  resetRecords() {
    this.recordMaps.clear();
  }

  setRecordsForReport(reportId: string, records: Records) {
    this.reportRecordMaps.set(reportId, new Set(records.map((record) => record.id)));
  }

  addRecordsForReport(reportId: string, records: Records) {
    const ids = new Set(this.reportRecordMaps.get(reportId));
    for (const record of records) ids.add(record.id);
    this.reportRecordMaps.set(reportId, ids);
  }

  removeRecordsForReport(reportId: string, records: Records) {
    if (!this.reportRecordMaps.has(reportId)) return;
    const ids = new Set(this.reportRecordMaps.get(reportId));
    for (const record of records) ids.delete(record.id);
    this.reportRecordMaps.set(reportId, ids);
  }

  /** For a report whose settings need other records, which did not arrive. */
  forgetRecordsOfReport(reportId: string) {
    this.reportRecordMaps.delete(reportId);
  }

  forgetWorkspace() {
    this.recordMaps.clear();
    this.reportRecordMaps.clear();
  }
}
