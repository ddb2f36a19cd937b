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

/** The modal that edits the values of each type; null for types that are edited in place or not at all. */
export const editModals: Readonly<Record<FieldType, ComponentType | null>> = {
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

  textnestedfield: null,
  recordidfield: null,
  colorpickerfield: null,
  firstcreatedfield: null,
  lastupdatedfield: null,
  dependencyfield: null,
  yesnofield: null,
  ipaddressfield: null,
  subitemsfield: null,
  buttonfield: null,
  unknownfield: null,
  autonumberfield: null,
  countfield: null,
  formulafield: null,
  commentscountfield: null,
  votefield: null,
  lastvisitedfield: null,
  rollupfield: null,
  lookupfield: null,
  sectiondivider: null,
  view_divider: null,
};
