/*
 * Keeps the state of open record screens by modal key, next to several caches of records by
 * application or by record id. A screen has to be registered with setRecordModals first: the later
 * setters go through changeEntry and changeEditModal, which do nothing for an unknown key. Records
 * and applications are held by reference, so a change reaches observers when the object is
 * replaced, not when something inside it is modified. The caches are independent of each other,
 * and updateLinkedRecord is the method that writes to more than one of them.
 */
import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import type { TimeTrackingFormat } from '@/model/fields/TimeTrackingFormat';
import { Modal } from '@/model/records/Modal';
import type { RecordModalData } from '@/model/records/RecordModalData';
import type { PartialRecordModel, RecordModel } from '@/model/records/RecordModel';
import type { TagModel } from '@/model/records/TagModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';

/**
 * Makes a map or object store its values by reference: replacing a value notifies observers,
 * changing something inside that value does not.
 */
const shallow = { deep: false };

/** State shared by the record screens, and linked records. */
export class RecordStore {
  /** The record that is open in a form. */
  currentRecordId: string | undefined = undefined;
  /** The state of each record screen, by its modal key. */
  recordModals = new Map<string, RecordModalData>();
  /** Records that linked-record fields point to, by application. */
  relatedRecords = new Map<string, Map<string, RecordModel>>();
  /** Records loaded in, or created from, the linked-record picker. */
  recordRelatedRecords: RecordModel[] = [];
  /** The options of the linked-record picker, by linked application. */
  recordModalBulkRecord = new Map<string, RecordModel[]>();
  /** Records that were loaded individually, by id. */
  bulkRecords = new Map<string, RecordModel>();

  /**
   * While something observes the result, computedFn caches one array per application id, so
   * repeated reads return the same array until that application's records change. An unknown
   * application gives an empty array.
   */
  getRelatedRecords = computedFn((applicationId: string): RecordModel[] => [
    ...(this.relatedRecords.get(applicationId)?.values() ?? []),
  ]);

  constructor() {
    // The shallow entries keep MobX from converting the records themselves. getRelatedRecords is
    // excluded because computedFn has already made it reactive.
    makeAutoObservable(
      this,
      {
        recordModals: observable.shallow,
        relatedRecords: observable.shallow,
        recordRelatedRecords: observable.shallow,
        recordModalBulkRecord: observable.shallow,
        bulkRecords: observable.shallow,
        getRelatedRecords: false,
      },
      { autoBind: true },
    );
  }

  get bulkRecordsArray(): RecordModel[] {
    return [...this.bulkRecords.values()];
  }

  getRelatedRecord(applicationId: string, recordId: string): RecordModel | undefined {
    return this.relatedRecords.get(applicationId)?.get(recordId);
  }

  setCurrentRecordId(id: string | undefined) {
    this.currentRecordId = id;
  }

  setRelatedRecords(applicationId: string, records: RecordModel[]) {
    // When two records share an id, the later one wins.
    const entries = records.map((record): [string, RecordModel] => [record.id, record]);
    // The outer map is shallow and would leave a plain Map as it is, so the inner one is made
    // observable here. Without that, the in-place writes in addRelatedRecords and
    // updateRelatedRecord would go unnoticed.
    this.relatedRecords.set(applicationId, observable.map(entries, shallow));
  }

  addRelatedRecords(records: RecordModel[], applicationId: string) {
    const held = this.relatedRecords.get(applicationId);
    // Adds to the application's map and overwrites records with the same id, whereas
    // setRelatedRecords drops whatever was held before.
    if (held) records.forEach((record) => held.set(record.id, record));
    else this.setRelatedRecords(applicationId, records);
  }

  updateRelatedRecord(record: RecordModel, applicationId: string) {
    const held = this.relatedRecords.get(applicationId);
    // An update does not add a record: it replaces one that is held, and an application without a
    // map gets an empty one.
    if (!held) this.setRelatedRecords(applicationId, []);
    else if (held.has(record.id)) held.set(record.id, record);
  }

  resetRelatedRecords() {
    this.relatedRecords.clear();
  }

  setRecordRelatedRecords(records: RecordModel[]) {
    this.recordRelatedRecords = records;
  }

  clearRecordRelatedRecords() {
    this.recordRelatedRecords = [];
  }

  addRecordRelatedRecords(records: RecordModel[]) {
    this.recordRelatedRecords = [...this.recordRelatedRecords, ...records];
  }

  addBulkRecords(records: Record<string, RecordModel>) {
    for (const [id, record] of Object.entries(records)) this.bulkRecords.set(id, record);
  }

  setBulkRecord(record: RecordModel) {
    this.bulkRecords.set(record.id, record);
  }

  /** For records that were loaded with some of their fields only: those that are held keep the others. */
  mergeBulkRecords(records: readonly RecordModel[]) {
    for (const record of records) {
      // The merge is one level deep. Held { id, a: 1, b: 2 } merged with { id, b: 3 } gives { id,
      // a: 1, b: 3 }, but a nested object in the new record replaces the held one entirely. A
      // record that is not held yet is stored with just the fields it came with.
      this.bulkRecords.set(record.id, { ...this.bulkRecords.get(record.id), ...record });
    }
  }

  /** Changes what is shown of a record wherever others link to it. */
  updateLinkedRecord(update: PartialRecordModel) {
    // The same record can be held individually and under an application, so each of these maps is
    // checked. Maps without it are skipped, which keeps a partial update from being stored as if
    // it were a full record. The picker's lists are not touched.
    for (const records of [this.bulkRecords, ...this.relatedRecords.values()]) {
      const held = records.get(update.id);
      if (held) records.set(update.id, { ...held, ...update });
    }
  }

  /** Adds the state of a record screen. Objects passed in are copied, so that no two screens share them. */
  setRecordModals(modalKey: string, { editModal, ...entry }: RecordModalData) {
    // The entry's own fields become observable, while the template and the application are stored
    // as passed. The edit modal is a separate observable object with shallow values, so
    // changeEditModal can assign single fields to it and have each one tracked.
    const observed = observable(
      { ...entry, editModal: observable({ ...editModal }, {}, shallow) },
      { recordTemplate: observable.ref, currentApplication: observable.ref, editModal: observable.ref },
    );
    // A second call with the same key replaces the whole entry, including the state of its edit
    // modal.
    this.recordModals.set(modalKey, observed);
  }

  /** Call this when the screen has closed: members keep the app open for days. */
  forgetRecordModal(modalKey: string) {
    this.recordModals.delete(modalKey);
  }

  setRecordTemplate(modalKey: string, recordTemplate: RecordModel) {
    this.changeEntry(modalKey, { recordTemplate });
  }

  setRecordLoading(modalKey: string, isLoading: boolean) {
    this.changeEntry(modalKey, { isLoading });
  }

  /** Opens an edit modal for a field of the record. */
  setRecordEditModalData(modalKey: string, modalType: Modal, field: FieldModel, recordId: string) {
    // Assigns these three fields and leaves the others, such as tags or the editable time log, as
    // they were before.
    this.changeEditModal(modalKey, { modalType, field, recordId });
  }

  closeRecordEditModal(modalKey: string) {
    // Only the type is reset; the field and record id of the last modal stay in the state.
    this.changeEditModal(modalKey, { modalType: Modal.noModal });
  }

  setRecordModalTags(modalKey: string, tags: TagModel[]) {
    this.changeEditModal(modalKey, { tags });
  }

  setRecordModalEditableTimeLog(modalKey: string, editableTimeLog: TimeLogModel) {
    this.changeEditModal(modalKey, { editableTimeLog });
  }

  setSelectedTimeTrackingFormat(modalKey: string, selectedTimeTrackingFormat: TimeTrackingFormat) {
    this.changeEditModal(modalKey, { selectedTimeTrackingFormat });
  }

  setIsModalHeaderActiveRightComponent(modalKey: string, isActive: boolean) {
    this.changeEditModal(modalKey, { modalHeaderActiveRightComponent: isActive });
  }

  /** Updates the application in the state of every open record screen. */
  setRecordModalCurrentApplication(application: ApplicationModel) {
    // Several open screens can show the same application, so the loop does not stop at the first
    // match.
    for (const entry of this.recordModals.values()) {
      if (entry.currentApplication.id === application.id) entry.currentApplication = application;
    }
  }

  partialUpdateRecordModalCurrentApplication(changes: Partial<ApplicationModel> & { id: string }) {
    for (const entry of this.recordModals.values()) {
      if (entry.currentApplication.id === changes.id) {
        // The application is observed by reference, so a new object is needed here; assigning to
        // the held one would not update the screens.
        entry.currentApplication = { ...entry.currentApplication, ...changes };
      }
    }
  }

  setRecordModalBulkRecord(applicationId: string, records: RecordModel[]) {
    this.recordModalBulkRecord.set(applicationId, records);
  }

  pushToModalBulkRecords(applicationId: string, record: RecordModel) {
    const records = this.recordModalBulkRecord.get(applicationId);
    // Without a list for this application the record is dropped, so that a missing list does not
    // turn into a list of one.
    if (records) this.recordModalBulkRecord.set(applicationId, [...records, record]);
  }

  editRecordModalBulkRecord(applicationId: string, recordId: string, record: RecordModel) {
    const records = this.recordModalBulkRecord.get(applicationId);
    // Leaves early when the record is not listed, since setting a new array would notify observers
    // although nothing in it had changed.
    if (!records?.some(({ id }) => id === recordId)) return;
    this.recordModalBulkRecord.set(
      applicationId,
      records.map((held) => (held.id === recordId ? record : held)),
    );
  }

  clearModalBulkRecords() {
    this.recordModalBulkRecord.clear();
  }

  forgetWorkspace() {
    this.currentRecordId = undefined;
    this.recordModals.clear();
    this.relatedRecords.clear();
    this.recordRelatedRecords = [];
    this.recordModalBulkRecord.clear();
    this.bulkRecords.clear();
  }

  private changeEntry(modalKey: string, changes: Partial<RecordModalData>) {
    const entry = this.recordModals.get(modalKey);
    // The entry is gone once forgetRecordModal has run, so a change that arrives after the screen
    // has closed is dropped instead of recreating the state.
    if (entry) Object.assign(entry, changes);
  }

  private changeEditModal(modalKey: string, changes: Partial<RecordModalData['editModal']>) {
    const entry = this.recordModals.get(modalKey);
    // Writes into the existing edit modal object, so fields that are not in the changes keep their
    // values.
    if (entry) Object.assign(entry.editModal, changes);
  }
}
