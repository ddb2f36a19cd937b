import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { AutoNumberFieldSettings } from './AutoNumberFieldSettings';
import { ChecklistSettings } from './ChecklistSettings';
import { DateFieldSettings } from './DateFieldSettings';
import { EmailFieldSettings } from './EmailFieldSettings';
import { LinkFieldSettings } from './LinkFieldSettings';
import { NumberFieldSettings } from './NumberFieldSettings';
import { PercentCompleteSettings } from './PercentCompleteSettings';
import { PercentFieldSettings } from './PercentFieldSettings';
import { PhoneFieldSettings } from './PhoneFieldSettings';
import { RatingFieldSettings } from './RatingFieldSettings';
import { RecordIdSettings } from './RecordIdSettings';
import { MultipleSelectFieldSettings, SingleSelectFieldSettings } from './SelectFieldSettings';
import { StatusFieldSettings } from './StatusFieldSettings';
import { TextAreaFieldSettings } from './TextAreaFieldSettings';
import { TextFieldSettings } from './TextFieldSettings';
import { YesNoFieldSettings } from './YesNoFieldSettings';

/**
 * The "Settings" tab of the field sheet, by type; null for an empty one. The screens have no props: they bind the
 * controls of `controls/` to settings of the field.
 */
export const fieldSettings: Readonly<Record<FieldType, ComponentType | null>> = {
  recordtitlefield: null,
  textfield: TextFieldSettings,
  textnestedfield: null,
  emailfield: EmailFieldSettings,
  addressfield: null,
  textareafield: TextAreaFieldSettings,
  richtextareafield: null,
  linkfield: LinkFieldSettings,
  phonefield: PhoneFieldSettings,
  recordidfield: RecordIdSettings,
  colorpickerfield: null,
  checklistfield: ChecklistSettings,
  firstcreatedfield: null,
  lastupdatedfield: null,
  datefield: DateFieldSettings,
  daterangefield: null,
  durationfield: null,
  duedatefield: null,
  timetrackingfield: null,
  dependencyfield: null,
  multipleselectfield: MultipleSelectFieldSettings,
  singleselectfield: SingleSelectFieldSettings,
  statusfield: StatusFieldSettings,
  tagsfield: null,
  yesnofield: YesNoFieldSettings,
  ipaddressfield: null,
  linkedrecordfield: null,
  userfield: null,
  subitemsfield: null,
  buttonfield: null,
  filefield: null,
  signaturefield: null,
  unknownfield: null,
  numberfield: NumberFieldSettings,
  currencyfield: null,
  percentfield: PercentFieldSettings,
  percentcompletefield: PercentCompleteSettings,
  autonumberfield: AutoNumberFieldSettings,
  countfield: null,
  numbersliderfield: null,
  formulafield: null,
  commentscountfield: null,
  ratingfield: RatingFieldSettings,
  votefield: null,
  lastvisitedfield: null,
  socialnetworkfield: null,
  timefield: null,
  rollupfield: null,
  lookupfield: null,
  fullnamefield: null,
  sectiondivider: null,
  view_divider: null,
};
