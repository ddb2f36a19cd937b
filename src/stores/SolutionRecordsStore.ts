import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import { isRecordDeleted, type PartialRecordModel, type RecordModel } from '@/model/RecordModel';

type RecordMap = Map<string, RecordModel>;

const shallow = { deep: false };

/** Of two records with the same id the later one wins, at the place of the first. */
function makeRecordMap(records: readonly RecordModel[]): RecordMap {
  return observable.map(
    records.map((record) => [record.id, record]),
    shallow,
  );
}

/**
 * The records loaded, by application, and which of them each report shows. Records are plain values,
 * replaced and never changed in place: a change costs the work of the records that it names.
 */
export class SolutionRecordsStore {
  recordMaps = new Map<string, RecordMap>();
  reportRecordMaps = new Map<string, Set<string>>();

  getRecords = computedFn((applicationId: string): RecordModel[] => [
    ...(this.recordMaps.get(applicationId)?.values() ?? []),
  ]);

  /** The records that are not in the trash. */
  availableRecords = computedFn((applicationId: string) =>
    this.getRecords(applicationId).filter((record) => !isRecordDeleted(record)),
  );

  availableRecordsForReport = computedFn((applicationId: string, reportId: string) => {
    const ids = this.reportRecordMaps.get(reportId);
    const records = this.availableRecords(applicationId);
    return ids ? records.filter((record) => ids.has(record.id)) : records;
  });

  getRecordsForReport = computedFn((reportId: string): string[] => [
    ...(this.reportRecordMaps.get(reportId) ?? []),
  ]);

  constructor() {
    makeAutoObservable(
      this,
      {
        recordMaps: observable.shallow,
        reportRecordMaps: observable.shallow,
        getRecords: false,
        availableRecords: false,
        availableRecordsForReport: false,
        getRecordsForReport: false,
      },
      { autoBind: true },
    );
  }

  getRecord(applicationId: string, recordId: string): RecordModel | undefined {
    return this.recordMaps.get(applicationId)?.get(recordId);
  }

  setRecords(applicationId: string, records: RecordModel[]) {
    this.recordMaps.set(applicationId, makeRecordMap(records));
  }

  /** Lays the records over those held, and adds the others. */
  mergeRecords(applicationId: string, records: RecordModel[]) {
    const held = this.recordMaps.get(applicationId);
    if (!held) {
      this.setRecords(applicationId, records);
      return;
    }
    for (const record of records) held.set(record.id, { ...held.get(record.id), ...record });
  }

  addRecord(applicationId: string, record: RecordModel) {
    this.addRecords(applicationId, [record]);
  }

  /** Records already held stay as they are. */
  addRecords(applicationId: string, records: RecordModel[]) {
    const added = records.filter((record) => record.application_id === applicationId);
    if (added.length === 0) return;
    const held = this.recordMaps.get(applicationId);
    if (!held) {
      this.setRecords(applicationId, added);
      return;
    }
    for (const record of added) {
      if (!held.has(record.id)) held.set(record.id, record);
    }
  }

  updateRecordsValues(applicationId: string, changes: PartialRecordModel) {
    const records = this.recordMaps.get(applicationId);
    const record = records?.get(changes.id);
    if (record) records?.set(changes.id, { ...record, ...changes });
  }

  updateRecordsValueByApplicationId(applicationId: string, slug: string, values: Record<string, unknown>) {
    const records = this.recordMaps.get(applicationId);
    for (const [id, value] of Object.entries(values)) {
      const record = records?.get(id);
      if (record) records?.set(id, { ...record, [slug]: value });
    }
  }

  updateRecord(applicationId: string, recordId: string, record: RecordModel) {
    this.recordMaps.get(applicationId)?.set(recordId, record);
  }

  /** Puts the platform's copy of a record just deleted in place of the old one. */
  changeRecordInRecords(applicationId: string, recordId: string, record: RecordModel) {
    this.updateRecord(applicationId, recordId, record);
  }

  removeRecordById(applicationId: string, recordId: string) {
    this.recordMaps.get(applicationId)?.delete(recordId);
  }

  /** Forgets all records; which records each report shows is kept. */
  resetRecords() {
    this.recordMaps.clear();
  }

  setRecordsForReport(reportId: string, records: RecordModel[]) {
    const ids = records.map((record) => record.id);
    this.reportRecordMaps.set(reportId, observable.set(ids, shallow));
  }

  addRecordsForReport(reportId: string, records: RecordModel[]) {
    const ids = this.reportRecordMaps.get(reportId);
    if (!ids) this.setRecordsForReport(reportId, records);
    else records.forEach((record) => ids.add(record.id));
  }

  removeRecordsForReport(reportId: string, records: RecordModel[]) {
    const ids = this.reportRecordMaps.get(reportId);
    records.forEach((record) => ids?.delete(record.id));
  }

  forgetWorkspace() {
    this.recordMaps.clear();
    this.reportRecordMaps.clear();
  }
}
