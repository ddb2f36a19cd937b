import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { EmailFieldSettings } from './EmailFieldSettings';
import { MultipleSelectFieldSettings, SingleSelectFieldSettings } from './SelectFieldSettings';
import { StatusFieldSettings } from './StatusFieldSettings';
import { TextAreaFieldSettings } from './TextAreaFieldSettings';
import { TextFieldSettings } from './TextFieldSettings';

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
  linkfield: null,
  phonefield: null,
  recordidfield: null,
  colorpickerfield: null,
  checklistfield: null,
  firstcreatedfield: null,
  lastupdatedfield: null,
  datefield: null,
  daterangefield: null,
  durationfield: null,
  duedatefield: null,
  timetrackingfield: null,
  dependencyfield: null,
  multipleselectfield: MultipleSelectFieldSettings,
  singleselectfield: SingleSelectFieldSettings,
  statusfield: StatusFieldSettings,
  tagsfield: null,
  yesnofield: null,
  ipaddressfield: null,
  linkedrecordfield: null,
  userfield: null,
  subitemsfield: null,
  buttonfield: null,
  filefield: null,
  signaturefield: null,
  unknownfield: null,
  numberfield: null,
  currencyfield: null,
  percentfield: null,
  percentcompletefield: null,
  autonumberfield: null,
  countfield: null,
  numbersliderfield: null,
  formulafield: null,
  commentscountfield: null,
  ratingfield: null,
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
