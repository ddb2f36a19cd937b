import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { AddressInputModal } from './AddressInputModal';
import { ChecklistEditModal } from './ChecklistEditModal';
import { ChooseUserField } from './ChooseUserField';
import { DateRangeEditModal } from './DateRangeEditModal';
import { DurationFieldEditModal } from './DurationFieldEditModal';
import { EditDateModal } from './EditDateModal';
import { EditDueDateModal } from './EditDueDateModal';
import { EditMultipleSelectModal } from './EditMultipleSelectModal';
import { EditPercentCompleteModal } from './EditPercentCompleteModal';
import { EditPhone } from './EditPhone';
import { EditSingleSelectModal } from './EditSingleSelectModal';
import { EditSocialNetworkModal } from './EditSocialNetworkModal';
import { EditTagModal } from './EditTagModal';
import { EditTextArea } from './EditTextArea';
import { EditTimeModal } from './EditTimeModal';
import { EditTimeTrackingModal } from './EditTimeTrackingModal';
import { EmailControlModal } from './EmailControlModal';
import { FileAndImagesModal } from './FileAndImagesModal';
import { FullNameFieldModal } from './FullNameFieldModal';
import { KavroDocControlModal } from './KavroDocControlModal';
import { LinkControlModal } from './LinkControlModal';
import { LinkMore } from './LinkMore';
import { NumberSliderEditModal } from './NumberSliderEditModal';
import { NumericFieldsEditModal } from './NumericFieldsEditModal';
import { RatingModal } from './RatingModal';
import { SignatureEditModal } from './SignatureEditModal';
import { StatusFieldEditor } from './StatusFieldEditor';
import { TextFieldsEditModal } from './TextFieldsEditModal';

/** The edit modal of each type; types can share one, and missing types are edited inline. */
export const editModals: Partial<Record<FieldType, ComponentType>> = {
  recordtitlefield: TextFieldsEditModal,
  textfield: TextFieldsEditModal,
  textareafield: EditTextArea,
  emailfield: EmailControlModal,
  linkfield: LinkControlModal,
  statusfield: StatusFieldEditor,
  singleselectfield: EditSingleSelectModal,
  multipleselectfield: EditMultipleSelectModal,
  numberfield: NumericFieldsEditModal,
  currencyfield: NumericFieldsEditModal,
  percentfield: NumericFieldsEditModal,
  numbersliderfield: NumberSliderEditModal,
  datefield: EditDateModal,
  duedatefield: EditDueDateModal,
  daterangefield: DateRangeEditModal,
  timefield: EditTimeModal,
  durationfield: DurationFieldEditModal,
  userfield: ChooseUserField,
  checklistfield: ChecklistEditModal,
  percentcompletefield: EditPercentCompleteModal,
  phonefield: EditPhone,
  ratingfield: RatingModal,
  socialnetworkfield: EditSocialNetworkModal,
  tagsfield: EditTagModal,
  timetrackingfield: EditTimeTrackingModal,
  linkedrecordfield: LinkMore,
  addressfield: AddressInputModal,
  filefield: FileAndImagesModal,
  fullnamefield: FullNameFieldModal,
  richtextareafield: KavroDocControlModal,
  signaturefield: SignatureEditModal,
};
