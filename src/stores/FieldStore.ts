import { makeAutoObservable, observable } from 'mobx';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldTypeRecord } from '@/model/fields/FieldTypeRecord';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { Modal } from '@/model/records/Modal';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';

/** An open sheet in which a field is created or edited. */
export interface FieldModalEntry {
  fieldType: FieldTypeRecord;
  /** The application of the edited field. */
  currentApplication?: ApplicationModel;
  /** The field as it was when the sheet opened, when its type is being changed. */
  openedField?: FieldTypeRecord;
  /** What the member did under the types that the field has had in the sheet. */
  edits?: readonly FieldEdit[];
}

/** The state of the sheets in which fields are created, edited and changed. */
export class FieldStore {
  currentFieldAction: FieldActions = FieldActions.addNewField;
  /** The selected colour of a new choice. */
  selectedColor: string | undefined = undefined;
  currentModal: Modal = Modal.noModal;
  /** The field whose action menu is open. */
  currentFieldSlug = '';
  linkDisplayFormat: LinkDisplayFormat = LinkDisplayFormat.linkOnly;
  /** The fields of the linked application that can be shown in a linked-record field. */
  linkedRecordDisplayFields: FieldModel[] = [];
  selectedLinkedApplicationId: string | undefined = undefined;
  /** The open sheet within a field's settings. */
  fieldEditModal: Modal = Modal.noModal;
  isLinkedRecordSettingsVisible = false;
  /** Toggled to end the editing of a focused rich-text editor. */
  richTextTrigger = false;
  /** Insert the next new field after `currentFieldSlug`. */
  shouldAddPrevSiblingSlug = false;
  /** The open field sheets by key, the topmost last. */
  fieldModals: Record<string, FieldModalEntry> = {};
  /** A new field that is to be added to the structure of a sub-items field. */
  addSubItemField: FieldModel | undefined = undefined;
  /** The slug of the sub-items field whose action menu is open. */
  subItemFieldActionId = '';
  subItemsStructure: FieldModel[] = [];

  constructor() {
    makeAutoObservable(
      this,
      {
        linkedRecordDisplayFields: observable.shallow,
        fieldModals: observable.shallow,
        addSubItemField: observable.ref,
        subItemsStructure: observable.shallow,
      },
      { autoBind: true },
    );
  }

  setCurrentFieldAction(action: FieldActions) {
    this.currentFieldAction = action;
  }

  setCurrentFieldSlug(slug: string) {
    this.currentFieldSlug = slug;
  }

  setSelectedColor(color: string | undefined) {
    this.selectedColor = color;
  }

  handleModal(modal: Modal) {
    this.currentModal = modal;
  }

  closeModal() {
    this.currentModal = Modal.noModal;
  }

  handleFieldEditModal(modal: Modal) {
    this.fieldEditModal = modal;
  }

  closeFieldEditModal() {
    this.fieldEditModal = Modal.noModal;
  }

  setLinkDisplayFormat(format: LinkDisplayFormat) {
    this.linkDisplayFormat = format;
  }

  setLinkedRecordDisplayFields(fields: FieldModel[]) {
    this.linkedRecordDisplayFields = fields;
  }

  setSelectedLinkedApplicationId(id: string | undefined) {
    this.selectedLinkedApplicationId = id;
  }

  setIsLinkedRecordSettingsVisible(isVisible: boolean) {
    this.isLinkedRecordSettingsVisible = isVisible;
  }

  triggerRichTextBlur() {
    this.richTextTrigger = !this.richTextTrigger;
  }

  setShouldAddPrevSiblingSlug(shouldAdd: boolean) {
    this.shouldAddPrevSiblingSlug = shouldAdd;
  }

  setFieldModals(key: string, entry: FieldModalEntry) {
    const refs = {
      fieldType: observable.ref,
      openedField: observable.ref,
      edits: observable.ref,
      currentApplication: observable.ref,
    };
    this.fieldModals[key] = observable(
      { currentApplication: undefined, openedField: undefined, edits: undefined, ...entry },
      refs,
    );
  }

  deleteFieldModalByKey(key: string) {
    delete this.fieldModals[key];
  }

  clearFieldModals() {
    this.fieldModals = {};
  }

  setAddSubItemField(field: FieldModel | undefined) {
    this.addSubItemField = field;
  }

  setSubItemFieldActionId(slug: string) {
    this.subItemFieldActionId = slug;
  }

  setSubItemsStructure(fields: FieldModel[]) {
    this.subItemsStructure = fields;
  }

  forgetWorkspace() {
    this.currentFieldSlug = '';
    this.linkedRecordDisplayFields = [];
    this.selectedLinkedApplicationId = undefined;
    this.fieldModals = {};
    this.addSubItemField = undefined;
    this.subItemFieldActionId = '';
    this.subItemsStructure = [];
  }
}
