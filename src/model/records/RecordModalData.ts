import { deepFreeze } from '@/utils/deepFreeze';
import type { FieldModel } from '../fields/FieldModel';
import { FieldType } from '../fields/FieldType';
import { defaultTimeLog, type TimeLogModel } from '../fields/TimeLogModel';
import { TimeTrackingFormat } from '../fields/TimeTrackingFormat';
import { defaultApplication, type ApplicationModel } from '../solutions/ApplicationModel';
import { Modal } from './Modal';
import type { RecordModel } from './RecordModel';
import type { TagModel } from './TagModel';

/** The modal in which a single value of a record is edited. */
export interface RecordEditModal {
  modalType: Modal;
  field: FieldModel;
  recordId: string;
  editableTimeLog: TimeLogModel;
  selectedTimeTrackingFormat: TimeTrackingFormat;
  /** Whether the confirm button in the modal's header is enabled. */
  modalHeaderActiveRightComponent: boolean;
  colorPickerValue: string;
  tags: TagModel[];
}

/** The state of one open record screen. */
export interface RecordModalData {
  isLoading: boolean;
  /** The initial values of a new record. */
  recordTemplate: RecordModel;
  editModal: RecordEditModal;
  currentApplication: ApplicationModel;
}

const { permissions: _permissions, ...emptyApplication } = defaultApplication;

export const initialRecordModalData: RecordModalData = deepFreeze<RecordModalData>({
  isLoading: true,
  recordTemplate: {
    id: '',
    _id: '',
    application_id: '',
    application_slug: '',
    first_created: { by: '', on: '' },
    last_updated: { by: '', on: '' },
  },
  editModal: {
    modalType: Modal.noModal,
    field: { slug: '', label: '', field_type: FieldType.textfield, params: {} },
    recordId: '',
    editableTimeLog: defaultTimeLog,
    selectedTimeTrackingFormat: TimeTrackingFormat.text,
    modalHeaderActiveRightComponent: true,
    colorPickerValue: '',
    tags: [],
  },
  currentApplication: emptyApplication,
});
