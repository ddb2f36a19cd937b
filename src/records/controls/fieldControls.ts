import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { AddressFieldControl } from './AddressFieldControl';
import { AuditFieldControl } from './AuditFieldControl';
import { AutoNumberFieldControl } from './AutoNumberFieldControl';
import { ButtonFieldControl } from './ButtonFieldControl';
import { ChecklistFieldControl } from './ChecklistFieldControl';
import { ColorPickerControl } from './ColorPickerControl';
import { CountFieldControl } from './CountFieldControl';
import { CurrencyFieldControl } from './CurrencyFieldControl';
import { DateFieldControl } from './DateFieldControl';
import { DateRangeControl } from './DateRangeControl';
import { DueDateControl } from './DueDateControl';
import { DurationFieldControl } from './DurationFieldControl';
import { EmailFieldControl } from './EmailFieldControl';
import type { FieldControlProps } from './FieldControlProps';
import { FilesAndImagesControl } from './FilesAndImagesControl';
import { FormulaFieldControl } from './FormulaFieldControl';
import { FullNameFieldControl } from './FullNameFieldControl';
import { IPAddressFieldControl } from './IPAddressFieldControl';
import { KavroDocFieldControl } from './KavroDocFieldControl';
import { LinkedRecordFieldControl } from './LinkedRecordFieldControl';
import { LinkFieldControl } from './LinkFieldControl';
import { LookupFieldControl } from './LookupFieldControl';
import { MultipleSelectFieldControl } from './MultipleSelectFieldControl';
import { NotSupportedField } from './NotSupportedField';
import { NumberFieldControl } from './NumberFieldControl';
import { NumberSliderFieldControl } from './NumberSliderFieldControl';
import { PercentCompleteFieldControl } from './PercentCompleteFieldControl';
import { PercentFieldControl } from './PercentFieldControl';
import { PhoneFieldControl } from './PhoneFieldControl';
import { RatingFieldControl } from './RatingFieldControl';
import { RecordIdFieldControl } from './RecordIdFieldControl';
import { RecordTitleFieldControl } from './RecordTitleFieldControl';
import { RollupFieldControl } from './RollupFieldControl';
import { SignatureFieldControl } from './SignatureFieldControl';
import { SingleSelectFieldControl } from './SingleSelectFieldControl';
import { SocialNetworkFieldControl } from './SocialNetworkFieldControl';
import { StatusFieldControl } from './StatusFieldControl';
import { SubItemsControl } from './SubItemsControl';
import { TagFieldControl } from './TagFieldControl';
import { TextAreaFieldControl } from './TextAreaFieldControl';
import { TextFieldControl } from './TextFieldControl';
import { TimeFieldControl } from './TimeFieldControl';
import { TimeTrackingControl } from './TimeTrackingControl';
import { UserFieldControl } from './UserFieldControl';
import { VoteFieldControl } from './VoteFieldControl';
import { YesNoFieldControl } from './YesNoFieldControl';

/** The control of each field type; a missing type is a compile error. */
export const fieldControls: Record<FieldType, ComponentType<FieldControlProps>> = {
  recordtitlefield: RecordTitleFieldControl,
  textfield: TextFieldControl,
  textareafield: TextAreaFieldControl,
  emailfield: EmailFieldControl,
  linkfield: LinkFieldControl,
  statusfield: StatusFieldControl,
  singleselectfield: SingleSelectFieldControl,
  multipleselectfield: MultipleSelectFieldControl,
  yesnofield: YesNoFieldControl,
  numberfield: NumberFieldControl,
  percentfield: PercentFieldControl,
  currencyfield: CurrencyFieldControl,
  numbersliderfield: NumberSliderFieldControl,
  datefield: DateFieldControl,
  duedatefield: DueDateControl,
  daterangefield: DateRangeControl,
  timefield: TimeFieldControl,
  durationfield: DurationFieldControl,
  firstcreatedfield: AuditFieldControl,
  lastupdatedfield: AuditFieldControl,
  userfield: UserFieldControl,
  votefield: VoteFieldControl,
  autonumberfield: AutoNumberFieldControl,
  buttonfield: ButtonFieldControl,
  checklistfield: ChecklistFieldControl,
  countfield: CountFieldControl,
  formulafield: FormulaFieldControl,
  ipaddressfield: IPAddressFieldControl,
  lookupfield: LookupFieldControl,
  percentcompletefield: PercentCompleteFieldControl,
  phonefield: PhoneFieldControl,
  ratingfield: RatingFieldControl,
  recordidfield: RecordIdFieldControl,
  rollupfield: RollupFieldControl,
  socialnetworkfield: SocialNetworkFieldControl,
  tagsfield: TagFieldControl,
  timetrackingfield: TimeTrackingControl,
  linkedrecordfield: LinkedRecordFieldControl,
  subitemsfield: SubItemsControl,
  addressfield: AddressFieldControl,
  colorpickerfield: ColorPickerControl,
  filefield: FilesAndImagesControl,
  fullnamefield: FullNameFieldControl,
  richtextareafield: KavroDocFieldControl,
  signaturefield: SignatureFieldControl,

  // Not shown in forms.
  commentscountfield: NotSupportedField,
  dependencyfield: NotSupportedField,
  lastvisitedfield: NotSupportedField,
  sectiondivider: NotSupportedField,
  textnestedfield: NotSupportedField,
  unknownfield: NotSupportedField,
  view_divider: NotSupportedField,
};
