import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { SubItemsSettings } from '../sub-items/SubItemsSettings';
import { AddressFieldSettings } from './AddressFieldSettings';
import { AuditFieldSettings } from './AuditFieldSettings';
import { AutoNumberFieldSettings } from './AutoNumberFieldSettings';
import { ChecklistSettings } from './ChecklistSettings';
import { ColorPickerSettings } from './ColorPickerSettings';
import { CountFieldSettings } from './CountFieldSettings';
import { CurrencyFieldSettings } from './CurrencyFieldSettings';
import { DateFieldSettings } from './DateFieldSettings';
import { DateRangeFieldSettings } from './DateRangeFieldSettings';
import { DueDateFieldSettings } from './DueDateFieldSettings';
import { DurationFieldSettings } from './DurationFieldSettings';
import { EmailFieldSettings } from './EmailFieldSettings';
import { FilesAndImagesSettings } from './FilesAndImagesSettings';
import { FullNameFieldSettings } from './FullNameFieldSettings';
import { IPAddressFieldSettings } from './IPAddressFieldSettings';
import { KavroDocSettings } from './KavroDocSettings';
import { LinkedRecordSettings } from './LinkedRecordSettings';
import { LinkFieldSettings } from './LinkFieldSettings';
import { LookupSettings } from './LookupSettings';
import { NumberFieldSettings } from './NumberFieldSettings';
import { NumberSliderSettings } from './NumberSliderSettings';
import { PercentCompleteSettings } from './PercentCompleteSettings';
import { PercentFieldSettings } from './PercentFieldSettings';
import { PhoneFieldSettings } from './PhoneFieldSettings';
import { RatingFieldSettings } from './RatingFieldSettings';
import { RecordIdSettings } from './RecordIdSettings';
import { RecordTitleFieldSettings } from './RecordTitleFieldSettings';
import { RollupFieldSettings } from './RollupFieldSettings';
import { MultipleSelectFieldSettings, SingleSelectFieldSettings } from './SelectFieldSettings';
import { SignatureFieldSettings } from './SignatureFieldSettings';
import { SocialNetworkFieldSettings } from './SocialNetworkFieldSettings';
import { StatusFieldSettings } from './StatusFieldSettings';
import { TagsFieldSettings } from './TagsFieldSettings';
import { TextAreaFieldSettings } from './TextAreaFieldSettings';
import { TextFieldSettings } from './TextFieldSettings';
import { TimeFieldSettings } from './TimeFieldSettings';
import { TimeTrackingFieldSettings } from './TimeTrackingFieldSettings';
import { UserFieldSettings } from './UserFieldSettings';
import { VoteFieldSettings } from './VoteFieldSettings';
import { YesNoFieldSettings } from './YesNoFieldSettings';

/**
 * The "Settings" tab of the field sheet, by type; null for an empty one. The screens have no props: they bind the
 * controls of `controls/` to settings of the field.
 */
export const fieldSettings: Readonly<Record<FieldType, ComponentType | null>> = {
  recordtitlefield: RecordTitleFieldSettings,
  textfield: TextFieldSettings,
  textnestedfield: null,
  emailfield: EmailFieldSettings,
  addressfield: AddressFieldSettings,
  textareafield: TextAreaFieldSettings,
  richtextareafield: KavroDocSettings,
  linkfield: LinkFieldSettings,
  phonefield: PhoneFieldSettings,
  recordidfield: RecordIdSettings,
  colorpickerfield: ColorPickerSettings,
  checklistfield: ChecklistSettings,
  firstcreatedfield: AuditFieldSettings,
  lastupdatedfield: AuditFieldSettings,
  datefield: DateFieldSettings,
  daterangefield: DateRangeFieldSettings,
  durationfield: DurationFieldSettings,
  duedatefield: DueDateFieldSettings,
  timetrackingfield: TimeTrackingFieldSettings,
  dependencyfield: null,
  multipleselectfield: MultipleSelectFieldSettings,
  singleselectfield: SingleSelectFieldSettings,
  statusfield: StatusFieldSettings,
  tagsfield: TagsFieldSettings,
  yesnofield: YesNoFieldSettings,
  ipaddressfield: IPAddressFieldSettings,
  linkedrecordfield: LinkedRecordSettings,
  userfield: UserFieldSettings,
  subitemsfield: SubItemsSettings,
  buttonfield: null,
  filefield: FilesAndImagesSettings,
  signaturefield: SignatureFieldSettings,
  unknownfield: null,
  numberfield: NumberFieldSettings,
  currencyfield: CurrencyFieldSettings,
  percentfield: PercentFieldSettings,
  percentcompletefield: PercentCompleteSettings,
  autonumberfield: AutoNumberFieldSettings,
  countfield: CountFieldSettings,
  numbersliderfield: NumberSliderSettings,
  formulafield: null,
  commentscountfield: null,
  ratingfield: RatingFieldSettings,
  votefield: VoteFieldSettings,
  lastvisitedfield: null,
  socialnetworkfield: SocialNetworkFieldSettings,
  timefield: TimeFieldSettings,
  rollupfield: RollupFieldSettings,
  lookupfield: LookupSettings,
  fullnamefield: FullNameFieldSettings,
  sectiondivider: null,
  view_divider: null,
};
