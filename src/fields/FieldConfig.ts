import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { getStores } from '@/stores/getStores';

type Stores = ReturnType<typeof getStores>;

/** What a caller hands to a record: the stores it has at hand, each missing one counting as empty. */
export type FieldStores = Partial<Stores>;

/** The field colours of the current theme, by the key of the type in `FieldType`. */
export type FieldColors = { readonly [fieldType: string]: { readonly iconColor: string } | undefined };

/** What records are ordered by; keys of one type are always of one kind. */
export type SortKey = string | number | boolean | Date | null | undefined;

/**
 * Everything that the app does with a value without knowing its type. Values come from the
 * server as they are, so every member takes whatever it finds, answers for it and never throws.
 * Callers test whether an optional member exists: one that is absent is not one that returns nothing.
 */
export interface FieldConfig {
  readonly name: FieldType;
  /** Translation key of the type's name. */
  readonly label: string;
  readonly icon: string;
  /** What the form of a new field starts with; the platform's own defaults lie below it. */
  readonly params?: FieldParamsModel;
  readonly hasDefaultTab: boolean;
  /** Width of a grid column. */
  readonly width: number;
  /** The slug that the one field of this type has in every application. */
  readonly slug?: string;
  getIconColor(fieldColors: FieldColors): string;

  /** The value as text, or the fallback when there is none. Callers prefer `getStringValue`. */
  getValue(field: FieldModel, fallback: string, value: unknown, stores?: FieldStores): string;
  getStringValue?(
    field: FieldModel,
    fallback: string,
    value: unknown,
    stores?: FieldStores,
    applicationId?: string,
  ): string;
  /** With `groupKeyMode` the first argument is the key of a group of due dates, not a field. */
  sortValue(
    field: FieldModel | string,
    value: unknown,
    stores?: FieldStores,
    groupKeyMode?: boolean,
    applicationId?: string,
  ): SortKey;
  /**
   * The key of the group that a record falls into, the empty text for the group without a value.
   * Numbers stand behind a "-": a key that reads as a whole number would jump to the front of an object.
   */
  groupValue(
    value: unknown,
    field: FieldModel,
    locale?: Stores['userPreferencesStore']['selectedLocale'],
    targetOrField?: FieldModel,
    mode?: string,
    stores?: FieldStores,
  ): string;
  /** Whether the value meets one condition; a comparison that the type does not know is met. */
  filterPredicate(
    condition: FilterConditionModel,
    field: FieldModel,
    value: unknown,
    stores?: FieldStores,
    relatedRecords?: readonly RecordModel[],
    applicationId?: string,
  ): boolean;
  /** The text in which a search looks for what was typed. */
  findValue(
    field: FieldModel,
    fallback: string,
    value: unknown,
    stores?: FieldStores,
    relatedRecords?: readonly RecordModel[],
    applicationId?: string,
  ): string;
  /** The value as part of a record title that is made from a template. */
  recordTitle(field: FieldModel, value: unknown, stores?: FieldStores, applicationId?: string): string;
  /** What the field holds in a new record. */
  recordTemplate(field: FieldModel, stores?: FieldStores): unknown;
  /**
   * The header of a group, given its first record's value. Reports store these texts as the keys
   * of their closed groups, so none may change.
   */
  collapsedTitle?(
    field: FieldModel | string,
    value: unknown,
    stores?: FieldStores,
  ): string | number | undefined;
  /** The value of a condition in the sentence that describes a highlight rule. */
  spotlightValue?(
    field: FieldModel,
    conditionValue: unknown,
    stores?: FieldStores,
    applicationId?: string,
  ): string;

  /** The parameters that survive when a field is changed into this type. */
  readonly migratedParams?: readonly string[];
  migrateChoices?(
    fromType: FieldType,
    choices: readonly ChoiceModel[] | undefined,
  ): readonly ChoiceModel[] | undefined;
  isDisabled?(application: ApplicationModel): boolean;
  readonly disabledErrorMessage?: string;
  /** Loads what the platform works out for a new field of this type; rejects when that fails. */
  onFieldAdded?(
    fieldStore: Stores['fieldStore'],
    solutionStore: Stores['solutionStore'],
    solutionId: string,
    applicationId: string,
  ): Promise<void>;
  /** Whether a grid column is headed by the type's icon instead of the field's label. */
  shouldShowIconTitle?(fieldType: FieldType, params: FieldParamsModel): boolean;
}
