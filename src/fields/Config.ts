/*
 * Ties field types to the objects that format, sort, group, filter and search their values. A
 * type's name goes through an object literal that the compiler checks for completeness, then
 * through a map built from it once at load, and comes out as a configuration; a name that the map
 * lacks ends at the one for text fields, so a lookup yields a usable object whatever it is given.
 * Loading the module also hands the lookup function to `targetConfig`, so importing it has an
 * effect beyond its exports.
 */
import type { FieldType } from '@/model/fields/FieldType';
import { AddressFieldConfig } from './configs/AddressFieldConfig';
import { AutoNumberFieldConfig } from './configs/AutoNumberFieldConfig';
import { ChecklistFieldConfig } from './configs/ChecklistFieldConfig';
import { ColorPickerConfig } from './configs/ColorPickerConfig';
import { CommentCountFieldConfig } from './configs/CommentCountFieldConfig';
import { CountFieldConfig } from './configs/CountFieldConfig';
import { CurrencyFieldConfig } from './configs/CurrencyFieldConfig';
import { DateFieldConfig } from './configs/DateFieldConfig';
import { DateRangeFieldConfig } from './configs/DateRangeFieldConfig';
import { DueDateFieldConfig } from './configs/DueDateFieldConfig';
import { DurationFieldConfig } from './configs/DurationFieldConfig';
import { EmailFieldConfig } from './configs/EmailFieldConfig';
import { FilesAndImagesConfig } from './configs/FilesAndImagesConfig';
import { FirstCreatedConfig } from './configs/FirstCreatedConfig';
import { FormulaFieldConfig } from './configs/FormulaFieldConfig';
import { FullNameFieldConfig } from './configs/FullNameFieldConfig';
import { IPAddressFieldConfig } from './configs/IPAddressFieldConfig';
import { KavroDocConfig } from './configs/KavroDocConfig';
import { LastUpdatedConfig } from './configs/LastUpdatedConfig';
import { LinkedRecordConfig } from './configs/LinkedRecordConfig';
import { LinkFieldConfig } from './configs/LinkFieldConfig';
import { LookupFieldConfig } from './configs/LookupFieldConfig';
import { MultipleSelectConfig } from './configs/MultipleSelectConfig';
import { NumberFieldConfig } from './configs/NumberFieldConfig';
import { NumberSliderFieldConfig } from './configs/NumberSliderFieldConfig';
import { PercentCompleteConfig } from './configs/PercentCompleteConfig';
import { PercentFieldConfig } from './configs/PercentFieldConfig';
import { PhoneFieldConfig } from './configs/PhoneFieldConfig';
import { RatingFieldConfig } from './configs/RatingFieldConfig';
import { RecordIdFieldConfig } from './configs/RecordIdFieldConfig';
import { RecordTitleFieldConfig } from './configs/RecordTitleFieldConfig';
import { RollupFieldConfig } from './configs/RollupFieldConfig';
import { SignatureFieldConfig } from './configs/SignatureFieldConfig';
import { SingleSelectConfig } from './configs/SingleSelectConfig';
import { SocialNetworkFieldConfig } from './configs/SocialNetworkFieldConfig';
import { StatusFieldConfig } from './configs/StatusFieldConfig';
import { SubItemsFieldConfig } from './configs/SubItemsFieldConfig';
import { TagFieldConfig } from './configs/TagFieldConfig';
import { TextAreaFieldConfig } from './configs/TextAreaFieldConfig';
import { TextFieldConfig } from './configs/TextFieldConfig';
import { TimeFieldConfig } from './configs/TimeFieldConfig';
import { TimeTrackingFieldConfig } from './configs/TimeTrackingFieldConfig';
import { UserFieldConfig } from './configs/UserFieldConfig';
import { VoteFieldConfig } from './configs/VoteFieldConfig';
import { YesNoFieldConfig } from './configs/YesNoFieldConfig';
import type { FieldConfig } from './FieldConfig';
import { provideConfig } from './targetConfig';

/** Types that use the configuration of text fields. */
type TypeWithoutConfig =
  | 'textnestedfield'
  | 'dependencyfield'
  | 'buttonfield'
  | 'unknownfield'
  | 'lastvisitedfield'
  | 'sectiondivider'
  | 'view_divider';

/**
 * The `satisfies` clause makes the compiler reject a missing or surplus key, yet keeps the
 * specific type of each entry, which an annotation would widen to `FieldConfig`. A type newly
 * added to `FieldType` therefore fails to compile until it gets an entry here or is listed in
 * `TypeWithoutConfig`. The compiler does not compare a key with the `name` inside its
 * configuration, so two swapped entries could go unnoticed. Look entries up by key, as import
 * names can differ: `filefield` leads to `FilesAndImagesConfig`.
 */
export const configs = {
  recordtitlefield: RecordTitleFieldConfig,
  textfield: TextFieldConfig,
  numberfield: NumberFieldConfig,
  statusfield: StatusFieldConfig,
  singleselectfield: SingleSelectConfig,
  multipleselectfield: MultipleSelectConfig,
  emailfield: EmailFieldConfig,
  textareafield: TextAreaFieldConfig,
  linkfield: LinkFieldConfig,
  phonefield: PhoneFieldConfig,
  ipaddressfield: IPAddressFieldConfig,
  percentfield: PercentFieldConfig,
  ratingfield: RatingFieldConfig,
  votefield: VoteFieldConfig,
  numbersliderfield: NumberSliderFieldConfig,
  percentcompletefield: PercentCompleteConfig,
  currencyfield: CurrencyFieldConfig,
  fullnamefield: FullNameFieldConfig,
  yesnofield: YesNoFieldConfig,
  checklistfield: ChecklistFieldConfig,
  userfield: UserFieldConfig,
  recordidfield: RecordIdFieldConfig,
  tagsfield: TagFieldConfig,
  timetrackingfield: TimeTrackingFieldConfig,
  datefield: DateFieldConfig,
  duedatefield: DueDateFieldConfig,
  daterangefield: DateRangeFieldConfig,
  timefield: TimeFieldConfig,
  firstcreatedfield: FirstCreatedConfig,
  lastupdatedfield: LastUpdatedConfig,
  durationfield: DurationFieldConfig,
  lookupfield: LookupFieldConfig,
  rollupfield: RollupFieldConfig,
  formulafield: FormulaFieldConfig,
  countfield: CountFieldConfig,
  commentscountfield: CommentCountFieldConfig,
  autonumberfield: AutoNumberFieldConfig,
  addressfield: AddressFieldConfig,
  socialnetworkfield: SocialNetworkFieldConfig,
  linkedrecordfield: LinkedRecordConfig,
  filefield: FilesAndImagesConfig,
  subitemsfield: SubItemsFieldConfig,
  signaturefield: SignatureFieldConfig,
  richtextareafield: KavroDocConfig,
  colorpickerfield: ColorPickerConfig,
} satisfies Record<Exclude<FieldType, TypeWithoutConfig>, FieldConfig>;

/**
 * A map finds nothing but the entries put into it, whereas indexing the object with a string such
 * as "constructor" would return an inherited member instead of nothing. The key type admits
 * `undefined` so that a lookup without a type compiles; it simply finds no entry. The entries are
 * copied at load, so a key added to `configs` afterwards would not be found.
 */
const configByType = new Map<string | undefined, FieldConfig>(Object.entries(configs));

/**
 * The configuration of a field type. Types without their own, and types unknown to this version, use that of text
 * fields.
 */
export function Config(type: FieldType | undefined): FieldConfig {
  // For example, 'datefield' finds `DateFieldConfig`, while 'buttonfield' and `undefined` find
  // nothing and get `TextFieldConfig`. Types that fall back share that one object, so the `name`
  // of the result need not be the type that was asked for.
  return configByType.get(type) ?? TextFieldConfig;
}

// This must stay below `configByType`: the function itself is hoisted, but calling it before that
// constant is initialised would throw a ReferenceError. Here the map is already filled, so the
// receiver may call the function at once.
provideConfig(Config);
