import type { FilterConditionModel } from '../reports/filterTree';
import type { Operator } from '../reports/Operator';
import type { SortRuleModel } from '../reports/SortRuleModel';
import type { ChoiceModel } from './ChoiceModel';
import type { FieldType } from './FieldType';
import type { KavroDocValue } from './KavroDocValue';
import type { UserFieldEntriesAllowed } from './UserFieldEntriesAllowed';

export interface FieldModel {
  /** The key of the field's value in a record. */
  slug: string;
  label: string;
  field_type: FieldType;
  icon?: string;
  params: FieldParamsModel;
  /** The field was created on this device and the platform has not confirmed it yet. */
  is_new?: boolean;
}

/** The settings of one view of a sub-items field. */
export interface SubItemsViewModel {
  visible_fields?: string[];
  sort_data?: SortRuleModel[] | null;
  filter_data?: FilterConditionModel | null;
  [key: string]: unknown;
}

/** Restricts which members can be chosen in a member field. */
export interface MemberFieldFilter {
  operator: Operator;
  /** Other clients leave it out when there are no conditions. */
  fields?: { field: string; comparison: string; value: unknown }[];
}

/** A field's settings, which depend on its type. Keys are those of `FieldParams`. */
export interface FieldParamsModel {
  label?: string;
  system?: boolean;
  required?: boolean;
  unique?: boolean;
  hidden?: boolean;
  primary?: boolean;
  max_length?: number | null;
  placeholder?: string | null;
  help_doc?: KavroDocValue | null;
  default_value?: unknown;
  /** Bars and sliders store the number of their size instead. */
  display_format?: string | null;

  choices?: ChoiceModel[];
  new_choices_allowed?: boolean;
  modify_defaults_allowed?: boolean;
  control_type?: string;
  yesnotype?: string;
  tag_type?: string;

  prefix?: string | null;
  suffix?: string | null;
  include_labels?: boolean;
  separator?: boolean;
  precision?: number | null;
  allow_negative?: boolean;
  allow_zero?: boolean;
  currency?: string;
  min_value?: number | null;
  max_value?: number | null;
  value_increment?: number | null;
  leading_zeros?: number | null;
  starting_number?: number | null;
  scale?: number;
  rating_lowest?: string | null;
  rating_highest?: string | null;
  color?: string | null;
  gradient_color?: string | null;

  date_format?: string | null;
  include_time?: boolean;
  time_unit?: string;
  duration_format?: string | null;

  /** The parts of a compound field. The platform sends some of them without `params`. */
  nested?: FieldModel[];
  display_fields?: string[];
  include_map?: boolean;
  default_country?: string | null;
  title?: boolean;
  first_name?: boolean;
  middle_name?: boolean;
  last_name?: boolean;

  entries_allowed?: UserFieldEntriesAllowed;
  new_entries_allowed?: boolean;
  include_filter?: boolean;
  field_filter?: MemberFieldFilter | null;

  linked_application?: string;
  linked_field?: string | null;
  linked_field_slug?: string | null;
  linked_record_field?: string | null;
  symmetric_field?: string | null;
  visible_fields?: string[];
  sort_data?: SortRuleModel[] | null;
  filter_data?: FilterConditionModel | null;

  /** Lookup, rollup and formula fields: the field whose type and settings describe the value shown. */
  target_field_structure?: FieldModel;
  target_application?: string | null;
  field_selection?: string | null;
  rollup_field?: FieldModel | null;
  function?: string | null;
  formula?: string | null;
  /** Lookup and rollup fields: false when the field they point to was deleted. */
  valid?: boolean;

  /** Sub-items fields: the fields and views of the nested table. */
  structure?: FieldModel[];
  field_views?: SubItemsViewModel[];

  show_vote_list?: boolean;
  is_auto_generated?: boolean;
  /** The pattern of an auto-generated title: text, with field slugs in double square brackets. */
  template?: string | null;

  [key: string]: unknown;
}
