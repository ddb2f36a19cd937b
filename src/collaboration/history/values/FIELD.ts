import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { AddressField } from './AddressField';
import { CheckListField } from './CheckListField';
import { DateRangeField } from './DateRangeField';
import { RatingField, YesNoField } from './drawnFields';
import type { HistoryValueProps } from './HistoryValueProps';
import { IPAddressField } from './IPAddressField';
import { KavroDocField } from './KavroDocField';
import { LinkedRecordField } from './LinkedRecordField';
import { LinkField } from './LinkField';
import { ColorPickerField, EmailField, FilesAndImagesField, SelectField, TagField } from './listFields';
import { PhoneField } from './PhoneField';
import { SignatureField } from './SignatureField';
import { SocialNetworkField } from './SocialNetworkField';
import { StatusField } from './StatusField';
import { TextAreaField } from './TextAreaField';
import {
  CurrencyField,
  DateField,
  DueDateField,
  DurationField,
  FullNameField,
  NumberField,
  PercentField,
  TextField,
  TimeField,
  TimeTrackingField,
  UserField,
} from './textFields';
import { VoteField } from './VoteField';

/** Types that the platform calculates, or that have no value of their own. */
type WithoutHistory =
  | 'textnestedfield'
  | 'recordidfield'
  | 'firstcreatedfield'
  | 'lastupdatedfield'
  | 'dependencyfield'
  | 'subitemsfield'
  | 'buttonfield'
  | 'unknownfield'
  | 'autonumberfield'
  | 'countfield'
  | 'formulafield'
  | 'commentscountfield'
  | 'lastvisitedfield'
  | 'rollupfield'
  | 'lookupfield'
  | 'sectiondivider'
  | 'view_divider';

/** How a record's history shows a changed value of each field type. */
export const FIELD = {
  recordtitlefield: TextField,
  textfield: TextField,
  numbersliderfield: TextField,
  textareafield: TextAreaField,
  linkfield: LinkField,
  timefield: TimeField,
  emailfield: EmailField,
  colorpickerfield: ColorPickerField,
  votefield: VoteField,
  durationfield: DurationField,
  currencyfield: CurrencyField,
  percentfield: PercentField,
  percentcompletefield: PercentField,
  timetrackingfield: TimeTrackingField,
  tagsfield: TagField,
  statusfield: StatusField,
  userfield: UserField,
  yesnofield: YesNoField,
  filefield: FilesAndImagesField,
  linkedrecordfield: LinkedRecordField,
  signaturefield: SignatureField,
  socialnetworkfield: SocialNetworkField,
  richtextareafield: KavroDocField,
  checklistfield: CheckListField,
  fullnamefield: FullNameField,
  addressfield: AddressField,
  ipaddressfield: IPAddressField,
  numberfield: NumberField,
  phonefield: PhoneField,
  ratingfield: RatingField,
  datefield: DateField,
  duedatefield: DueDateField,
  daterangefield: DateRangeField,
  singleselectfield: SelectField,
  multipleselectfield: SelectField,
} satisfies Record<Exclude<FieldType, WithoutHistory>, ComponentType<HistoryValueProps>>;
