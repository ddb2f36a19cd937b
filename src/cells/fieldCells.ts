/*
 * Links each field type that has a cell to the component that draws it, and hands that map to
 * TargetCell. Some types share a component, such as the two audit dates or plain and nested text.
 * The compiler keeps the map complete: a type is either a key of the map or listed as having no
 * cell. Importing this module for its values loads all the cell components and registers them as a
 * side effect.
 */
import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { AddressField } from './AddressField';
import { AuditField } from './AuditField';
import { ButtonField } from './ButtonField';
import { ChecklistField } from './ChecklistField';
import { ColorPicker } from './ColorPicker';
import { CommentCountField } from './CommentCountField';
import { CountField } from './CountField';
import { CurrencyField } from './CurrencyField';
import { DateField } from './DateField';
import { DateRangeField } from './DateRangeField';
import { DueDateField } from './DueDateField';
import { DurationField } from './DurationField';
import { EmailField } from './EmailField';
import type { FieldCellProps } from './FieldCellProps';
import { FilesAndImagesField } from './FilesAndImagesField';
import { FormulaField } from './FormulaField';
import { FullNameField } from './FullNameField';
import { IPAddressField } from './IPAddressField';
import { KavroDocField } from './KavroDocField';
import { LinkedRecordField } from './LinkedRecordField';
import { LinkField } from './LinkField';
import { LookupField } from './LookupField';
import { MultipleSelectField } from './MultipleSelectField';
import { NumberField } from './NumberField';
import { NumberSliderField } from './NumberSliderField';
import { provideCells } from './parts/TargetCell';
import { PercentComplete } from './PercentComplete';
import { PercentField } from './PercentField';
import { PhoneField } from './PhoneField';
import { RatingField } from './RatingField';
import { RecordIdField } from './RecordIdField';
import { RecordTitleField } from './RecordTitleField';
import { RollupField } from './RollupField';
import { SignatureField } from './SignatureField';
import { SocialNetworkField } from './SocialNetworkField';
import { StatusField } from './StatusField';
import { SubItemsField } from './SubItemsField';
import { TagField } from './TagField';
import { TextAreaField } from './TextAreaField';
import { TextField } from './TextField';
import { TimeField } from './TimeField';
import { TimeTrackingField } from './TimeTrackingField';
import { AutoNumberCell, SingleSelectCell } from './uiFields';
import { UserField } from './UserField';
import { VoteField } from './VoteField';
import { YesNoField } from './YesNoField';

/**
 * A new FieldType has to be added either here or to the map below, or the satisfies check fails to
 * compile. Exclude accepts names that FieldType doesn't contain, so a misspelt entry here is not
 * reported itself; instead the map is said to lack the real type.
 */
type TypeWithoutCell =
  | 'dependencyfield'
  | 'unknownfield'
  | 'lastvisitedfield'
  | 'sectiondivider'
  | 'view_divider';

/**
 * The satisfies clause rejects missing and unknown keys, and components that can't take
 * FieldCellProps, while cells keeps its own precise type. The exported map below is looser: its
 * keys are optional, so looking up a type without a cell gives undefined and callers have to
 * handle that.
 */
const cells = {
  recordtitlefield: RecordTitleField,
  textfield: TextField,
  textnestedfield: TextField,
  emailfield: EmailField,
  addressfield: AddressField,
  textareafield: TextAreaField,
  richtextareafield: KavroDocField,
  linkfield: LinkField,
  phonefield: PhoneField,
  recordidfield: RecordIdField,
  colorpickerfield: ColorPicker,
  checklistfield: ChecklistField,
  firstcreatedfield: AuditField,
  lastupdatedfield: AuditField,
  datefield: DateField,
  daterangefield: DateRangeField,
  durationfield: DurationField,
  duedatefield: DueDateField,
  timetrackingfield: TimeTrackingField,
  multipleselectfield: MultipleSelectField,
  singleselectfield: SingleSelectCell,
  statusfield: StatusField,
  tagsfield: TagField,
  yesnofield: YesNoField,
  ipaddressfield: IPAddressField,
  linkedrecordfield: LinkedRecordField,
  userfield: UserField,
  subitemsfield: SubItemsField,
  buttonfield: ButtonField,
  filefield: FilesAndImagesField,
  signaturefield: SignatureField,
  numberfield: NumberField,
  currencyfield: CurrencyField,
  percentfield: PercentField,
  percentcompletefield: PercentComplete,
  autonumberfield: AutoNumberCell,
  countfield: CountField,
  numbersliderfield: NumberSliderField,
  formulafield: FormulaField,
  commentscountfield: CommentCountField,
  ratingfield: RatingField,
  votefield: VoteField,
  socialnetworkfield: SocialNetworkField,
  timefield: TimeField,
  rollupfield: RollupField,
  lookupfield: LookupField,
  fullnamefield: FullNameField,
} satisfies Record<Exclude<FieldType, TypeWithoutCell>, ComponentType<FieldCellProps>>;

/**
 * The read-only cell of each type, for callers that know the type. `Fields` also handles types without a
 * cell.
 */
export const fields: { readonly [type in FieldType]?: ComponentType<FieldCellProps> } = cells;

// This runs once, when the module is first loaded. An import of types alone is erased and wouldn't
// run it, so the app needs at least one import of a value from here before cells are looked up
// through TargetCell.
provideCells(fields);
