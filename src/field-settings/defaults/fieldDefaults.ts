import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { EmailFieldDefaults, IPAddressFieldDefaults, LinkFieldDefaults } from './AddressDefaults';
import { ChecklistDefaults } from './ChecklistDefaults';
import { ChooseMemberDefaults } from './ChooseMemberDefaults';
import { ColorPickerDefaults } from './ColorPickerDefaults';
import { DateFieldDefaults } from './DateFieldDefaults';
import { DateRangeFieldDefaults } from './DateRangeFieldDefaults';
import { DurationFieldDefaults } from './DurationFieldDefaults';
import { KavroDocDefaults } from './KavroDocDefaults';
import {
  CurrencyFieldDefaults,
  NumberFieldDefaults,
  NumberSliderDefaults,
  PercentFieldDefaults,
} from './NumberFieldDefaults';
import { PercentCompleteDefaults } from './PercentCompleteDefaults';
import { PhoneFieldDefaults } from './PhoneFieldDefaults';
import { RatingFieldDefaults } from './RatingFieldDefaults';
import { MultipleSelectFieldDefaults, SingleSelectFieldDefaults } from './SelectFieldDefaults';
import { StatusFieldDefaults } from './StatusFieldDefaults';
import { TagsFieldDefaults } from './TagsFieldDefaults';
import { TextAreaFieldDefaults, TextFieldDefaults } from './TextFieldDefaults';
import { TimeFieldDefaults } from './TimeFieldDefaults';
import { YesNoFieldDefaults } from './YesNoFieldDefaults';

/**
 * The "Defaults" tab of the field sheet, by type; null for types without a default value, which do not have the tab. The
 * editors have no props: they bind the setting with `useDefaultValue`.
 */
export const fieldDefaults: Readonly<Record<FieldType, ComponentType | null>> = {
  recordtitlefield: null,
  textfield: TextFieldDefaults,
  textnestedfield: null,
  emailfield: EmailFieldDefaults,
  addressfield: null,
  textareafield: TextAreaFieldDefaults,
  richtextareafield: KavroDocDefaults,
  linkfield: LinkFieldDefaults,
  phonefield: PhoneFieldDefaults,
  recordidfield: null,
  colorpickerfield: ColorPickerDefaults,
  checklistfield: ChecklistDefaults,
  firstcreatedfield: null,
  lastupdatedfield: null,
  datefield: DateFieldDefaults,
  daterangefield: DateRangeFieldDefaults,
  durationfield: DurationFieldDefaults,
  duedatefield: DateFieldDefaults,
  timetrackingfield: null,
  dependencyfield: null,
  multipleselectfield: MultipleSelectFieldDefaults,
  singleselectfield: SingleSelectFieldDefaults,
  statusfield: StatusFieldDefaults,
  tagsfield: TagsFieldDefaults,
  yesnofield: YesNoFieldDefaults,
  ipaddressfield: IPAddressFieldDefaults,
  linkedrecordfield: null,
  userfield: ChooseMemberDefaults,
  subitemsfield: null,
  buttonfield: null,
  filefield: null,
  signaturefield: null,
  unknownfield: null,
  numberfield: NumberFieldDefaults,
  currencyfield: CurrencyFieldDefaults,
  percentfield: PercentFieldDefaults,
  percentcompletefield: PercentCompleteDefaults,
  autonumberfield: null,
  countfield: null,
  numbersliderfield: NumberSliderDefaults,
  formulafield: null,
  commentscountfield: null,
  ratingfield: RatingFieldDefaults,
  votefield: null,
  lastvisitedfield: null,
  socialnetworkfield: null,
  timefield: TimeFieldDefaults,
  rollupfield: null,
  lookupfield: null,
  fullnamefield: null,
  sectiondivider: null,
  view_divider: null,
};
