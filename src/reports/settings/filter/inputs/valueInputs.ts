import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';

/** The input for the value of a condition, by the type of its field; a missing type is a compile error. */
export const valueInputs: Record<FieldType, ComponentType<ValueInputProps>> = {
  recordtitlefield: TextInput,
  textfield: TextInput,
  textnestedfield: TextInput,
  textareafield: TextInput,
  richtextareafield: TextInput,
  emailfield: TextInput,
  linkfield: TextInput,
  phonefield: TextInput,
  addressfield: TextInput,
  fullnamefield: TextInput,
  ipaddressfield: TextInput,
  socialnetworkfield: TextInput,
  colorpickerfield: TextInput,
  recordidfield: TextInput,
  autonumberfield: TextInput,

  numberfield: TextInput,
  currencyfield: TextInput,
  percentfield: TextInput,
  percentcompletefield: TextInput,
  numbersliderfield: TextInput,
  ratingfield: TextInput,
  votefield: TextInput,
  countfield: TextInput,
  commentscountfield: TextInput,
  rollupfield: TextInput,
  subitemsfield: TextInput,
  checklistfield: TextInput,
  durationfield: TextInput,
  timetrackingfield: TextInput,

  datefield: TextInput,
  duedatefield: TextInput,
  daterangefield: TextInput,
  timefield: TextInput,
  firstcreatedfield: TextInput,
  lastupdatedfield: TextInput,
  lastvisitedfield: TextInput,

  yesnofield: TextInput,
  singleselectfield: TextInput,
  multipleselectfield: TextInput,
  statusfield: TextInput,
  tagsfield: TextInput,
  userfield: TextInput,
  linkedrecordfield: TextInput,
  filefield: TextInput,
  signaturefield: TextInput,

  // Without a target; otherwise the input is that of the target field.
  lookupfield: TextInput,
  formulafield: TextInput,

  // Cannot be used in conditions.
  buttonfield: TextInput,
  dependencyfield: TextInput,
  sectiondivider: TextInput,
  unknownfield: TextInput,
  view_divider: TextInput,
};
