import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { getStores } from '@/stores/getStores';

type Stores = ReturnType<typeof getStores>;

/** The stores that the caller passes in; a missing store is treated as empty. */
export type FieldStores = Partial<Stores>;

/** The theme's colours of field icons, by field type. */
export type FieldColors = { readonly [fieldType: string]: { readonly iconColor: string } | null };

/** The value that records are sorted by. All keys of one field type have the same type. */
export type SortKey = string | number | boolean | Date | null | undefined;

/**
 * Everything that the app does with values of a field type: formatting, sorting, grouping, filtering and searching.
 * Values come from the server without validation, so every function must accept anything and never throw.
 * Callers check whether an optional function exists, so a missing one is not the same as one that returns nothing.
 * Functions that read a value use the stores passed in, never `getStores()`.
 */
export interface FieldConfig {
  readonly name: FieldType;
  /** Translation key of the type's name. */
  readonly label: string;
  readonly icon: string;
  /** Initial settings of a new field; they override the platform's defaults. */
  readonly params?: FieldParamsModel;
  readonly hasDefaultTab: boolean;
  /** Default width of a grid column. */
  readonly width: number;
  /** For types with a single field per application: its slug. */
  readonly slug?: string;
  getIconColor(fieldColors: FieldColors): string;

  /** The value as text, or the fallback when it is empty. Callers prefer `getStringValue`, if it exists. */
  getValue(field: FieldModel, fallback: string, value: unknown, stores?: FieldStores): string;
  getStringValue?(
    field: FieldModel,
    fallback: string,
    value: unknown,
    stores?: FieldStores,
    applicationId?: string,
  ): string;
  /** With `groupKeyMode` the first argument is the key of a group of due dates instead of a field. */
  sortValue(
    field: FieldModel | string,
    value: unknown,
    stores?: FieldStores,
    groupKeyMode?: boolean,
    applicationId?: string,
  ): SortKey;
  /**
   * The key of the record's group; an empty string for records without a value.
   * Numeric keys start with "-", because objects list integer keys first, whatever the insertion order.
   */
  groupValue(
    value: unknown,
    field: FieldModel,
    locale?: Stores['userPreferencesStore']['selectedLocale'],
    targetOrField?: FieldModel,
    mode?: string,
    stores?: FieldStores,
  ): string;
  /** Whether the value matches a filter condition; true for comparisons that the type does not support. */
  filterPredicate(
    condition: FilterConditionModel,
    field: FieldModel,
    value: unknown,
    stores?: FieldStores,
    relatedRecords?: readonly RecordModel[],
    applicationId?: string,
  ): boolean;
  /** The text in which the report's search looks for the query. */
  findValue(
    field: FieldModel,
    fallback: string,
    value: unknown,
    stores?: FieldStores,
    relatedRecords?: readonly RecordModel[],
    applicationId?: string,
  ): string;
  /**
   * The value as cells show it, where members would search for it in another way than `findValue` writes it, which is also
   * part of stored keys.
   */
  shownValue?(field: FieldModel, value: unknown, stores?: FieldStores, applicationId?: string): string;
  /** The value's text in a record title generated from a template. */
  recordTitle(field: FieldModel, value: unknown, stores?: FieldStores, applicationId?: string): string;
  /** The field's initial value in a new record. */
  recordTemplate(field: FieldModel, stores?: FieldStores): unknown;
  /**
   * Applies what the member has changed since `opened` to the value that others have stored in the meantime. Types
   * without it have a single value, which the member's one replaces.
   */
  mergeValue?(field: FieldModel, opened: unknown, mine: unknown, stored: unknown): unknown;
  /**
   * Completes a value, until it is saved, with what only the platform works out and the stored value has.
   *
   * @param linked the field that this one is linked to, and its value, if that is edited
   */
  completeEdited?(edited: unknown, stored: unknown, linked?: { field: FieldModel; value: unknown }): unknown;
  /**
   * The header of a group, given the value of its first record. Reports store these texts as the keys of
   * collapsed groups, so they must not change.
   */
  collapsedTitle?(
    field: FieldModel | string,
    value: unknown,
    stores?: FieldStores,
  ): string | number | undefined;
  /** The value of a condition, in the description of a highlighting rule. */
  spotlightValue?(
    field: FieldModel,
    conditionValue: unknown,
    stores?: FieldStores,
    applicationId?: string,
  ): string;

  /** The settings that are kept when a field is converted to this type. */
  readonly migratedParams?: readonly string[];
  migrateChoices?(
    fromType: FieldType,
    choices: readonly ChoiceModel[] | undefined,
  ): readonly ChoiceModel[] | undefined;
  isDisabled?(application: ApplicationModel): boolean;
  readonly disabledErrorMessage?: string;
  /** Loads values that the platform calculates for a new field of this type. Rejects when loading fails. */
  onFieldAdded?(
    fieldStore: Stores['fieldStore'],
    solutionStore: Stores['solutionStore'],
    solutionId: string,
    applicationId: string,
  ): Promise<void>;
  /** Whether a column header shows the type's icon instead of the field's label. */
  shouldShowIconTitle?(fieldType: FieldType, params: FieldParamsModel): boolean;
}
