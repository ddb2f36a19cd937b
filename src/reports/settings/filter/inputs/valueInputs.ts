import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { ColorInput } from './ColorInput';
import { DateFieldInput } from './DateFieldInput';
import { DurationInput } from './DurationInput';
import { FilesAndImagesInput } from './FilesAndImagesInput';
import { LinkedRecordInput } from './LinkedRecordInput';
import { NumberInput } from './NumberInput';
import { RollupInput } from './RollupInput';
import { SelectInput } from './SelectInput';
import { SocialNetworkInput } from './SocialNetworkInput';
import { StatusInput } from './StatusInput';
import { TagInput } from './TagInput';
import { TextInput } from './TextInput';
import { TimeInput } from './TimeInput';
import { UserInputNew } from './UserInputNew';
import type { ValueInputProps } from './ValueInputProps';
import { YesNoInput } from './YesNoInput';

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
  socialnetworkfield: SocialNetworkInput,
  colorpickerfield: ColorInput,
  recordidfield: TextInput,
  autonumberfield: NumberInput,

  numberfield: NumberInput,
  currencyfield: NumberInput,
  percentfield: NumberInput,
  percentcompletefield: NumberInput,
  numbersliderfield: NumberInput,
  ratingfield: NumberInput,
  votefield: NumberInput,
  countfield: NumberInput,
  commentscountfield: NumberInput,
  rollupfield: RollupInput,
  subitemsfield: NumberInput,
  checklistfield: NumberInput,
  durationfield: DurationInput,
  timetrackingfield: DurationInput,

  datefield: DateFieldInput,
  duedatefield: DateFieldInput,
  daterangefield: DateFieldInput,
  timefield: TimeInput,
  firstcreatedfield: DateFieldInput,
  lastupdatedfield: DateFieldInput,
  lastvisitedfield: TextInput,

  yesnofield: YesNoInput,
  singleselectfield: SelectInput,
  multipleselectfield: SelectInput,
  statusfield: StatusInput,
  tagsfield: TagInput,
  userfield: UserInputNew,
  linkedrecordfield: LinkedRecordInput,
  filefield: FilesAndImagesInput,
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
