import type { ComponentType } from 'react';
import type { FieldType } from '@/model/FieldType';
import { FirstCreatedFieldControl, LastUpdatedFieldControl } from './AuditFieldControl';
import { CurrencyFieldControl } from './CurrencyFieldControl';
import { DateFieldControl } from './DateFieldControl';
import { DateRangeControl } from './DateRangeControl';
import { DueDateControl } from './DueDateControl';
import { DurationFieldControl } from './DurationFieldControl';
import { EmailFieldControl } from './EmailFieldControl';
import type { FieldControlProps } from './FieldControlProps';
import { LinkedRecordFieldControl } from './LinkedRecordFieldControl';
import { LinkFieldControl } from './LinkFieldControl';
import { MultipleSelectFieldControl } from './MultipleSelectFieldControl';
import { NotSupportedField } from './NotSupportedField';
import { NumberFieldControl } from './NumberFieldControl';
import { NumberSliderFieldControl } from './NumberSliderFieldControl';
import { PercentFieldControl } from './PercentFieldControl';
import { RecordTitleFieldControl } from './RecordTitleFieldControl';
import { SingleSelectFieldControl } from './SingleSelectFieldControl';
import { StatusFieldControl } from './StatusFieldControl';
import { SubItemsControl } from './SubItemsControl';
import { TextAreaFieldControl } from './TextAreaFieldControl';
import { TextFieldControl } from './TextFieldControl';
import { TimeFieldControl } from './TimeFieldControl';
import { UserFieldControl } from './UserFieldControl';
import { VoteFieldControl } from './VoteFieldControl';
import { YesNoFieldControl } from './YesNoFieldControl';
import { AutoNumberFieldControl } from './AutoNumberFieldControl';
import { ButtonFieldControl } from './ButtonFieldControl';
import { ChecklistFieldControl } from './ChecklistFieldControl';
import { CountFieldControl } from './CountFieldControl';
import { FormulaFieldControl } from './FormulaFieldControl';
import { IPAddressFieldControl } from './IPAddressFieldControl';
import { LookupFieldControl } from './LookupFieldControl';
import { PercentCompleteFieldControl } from './PercentCompleteFieldControl';
import { PhoneFieldControl } from './PhoneFieldControl';
import { RatingFieldControl } from './RatingFieldControl';
import { RecordIdFieldControl } from './RecordIdFieldControl';
import { RollupFieldControl } from './RollupFieldControl';
import { SocialNetworkFieldControl } from './SocialNetworkFieldControl';
import { TagFieldControl } from './TagFieldControl';
import { TimeTrackingControl } from './TimeTrackingControl';

/** The control of each field type; the compiler asks for a type that is missing here. */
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
  firstcreatedfield: FirstCreatedFieldControl,
  lastupdatedfield: LastUpdatedFieldControl,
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

  addressfield: NotSupportedField,
  colorpickerfield: NotSupportedField,
  filefield: NotSupportedField,
  fullnamefield: NotSupportedField,
  richtextareafield: NotSupportedField,
  signaturefield: NotSupportedField,

  // Not for forms.
  commentscountfield: NotSupportedField,
  dependencyfield: NotSupportedField,
  lastvisitedfield: NotSupportedField,
  sectiondivider: NotSupportedField,
  textnestedfield: NotSupportedField,
  unknownfield: NotSupportedField,
  view_divider: NotSupportedField,
};
