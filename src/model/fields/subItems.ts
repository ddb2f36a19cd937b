import { i18n } from '@/i18n/i18n';
import { isEqual, upsertArray } from '@/utils/lists';
import { Comparisons } from '../reports/Comparisons';
import type { FilterConditionModel } from '../reports/filterTree';
import { SortDirection } from '../reports/SortDirection';
import type { SortRuleModel } from '../reports/SortRuleModel';
import type { ChoiceModel } from './ChoiceModel';
import { extractParentSlug } from './fieldAddress';
import type { FieldModel, SubItemsViewModel } from './FieldModel';
import { FieldType } from './FieldType';
import { traitsOf } from './fieldTypes';

// A sub-items field contains a nested table: its params hold the fields and the single view of that table.

/** The actions in the column menu of a sub-items field. */
export const Actions = {
  SORT_ASC: 0,
  SORT_DESC: 1,
  SORT_CLEAR: 2,
  FILTER: 3,
  REMOVE_FROM_DISPLAY: 4,
  MODIFY: 5,
  ADD_NEW_FIELD: 6,
  DELETE: 7,
  NONE: 8,
} as const;
export type Actions = (typeof Actions)[keyof typeof Actions];

export const ALL_CHOICES = 'all_choices';

/** The filter option "All", which matches every item. */
export function choiceAll(): ChoiceModel {
  return { label: i18n.t('common.all'), value: ALL_CHOICES };
}

/** Members do not choose the comparison. By "is", a column with several choices would let every item pass. */
function adaptComparison(
  condition: FilterConditionModel,
  columns: readonly FieldModel[] = [],
): FilterConditionModel {
  const column = columns.find(({ slug }) => slug === condition.field);
  if (!traitsOf(column?.field_type).isList || condition.comparison !== Comparisons.is) return condition;
  const { value } = condition;
  const isChoice = typeof value === 'string' && value !== ALL_CHOICES;
  return { ...condition, comparison: Comparisons.has_any_of, value: isChoice ? [value] : value };
}

export function getSubItemsView({ params }: FieldModel): SubItemsViewModel {
  const { structure = [] } = params;
  const view = { ...params.field_views?.[0] };
  if (view.filter_data) view.filter_data = adaptComparison(view.filter_data, structure);
  // A column may have been sorted while somebody else deleted it: it must not count as a level.
  const isKept = ({ field }: SortRuleModel) =>
    structure.some(({ slug }) => slug === extractParentSlug(field));
  if (view.sort_data) view.sort_data = view.sort_data.filter(isKept);
  return view;
}

function changeParams(field: FieldModel, params: FieldModel['params']): FieldModel {
  return { ...field, params: { ...field.params, ...params } };
}

function changeView(field: FieldModel, changes: SubItemsViewModel): FieldModel {
  return changeParams(field, { field_views: [{ ...getSubItemsView(field), ...changes }] });
}

export function getFieldSort(
  rules: readonly SortRuleModel[] | null | undefined,
  slug: string,
): SortRuleModel | undefined {
  return rules?.find((rule) => rule.field === slug);
}

export function updateSort(field: FieldModel, rules: SortRuleModel[]): FieldModel {
  return changeView(field, { sort_data: rules });
}

/** Adds the column as the last sort level, or removes it from the sort when no direction is given. */
export function updateSortField(field: FieldModel, slug: string, direction?: SortDirection): FieldModel {
  const others = getSubItemsView(field).sort_data?.filter((rule) => rule.field !== slug) ?? [];
  return changeView(field, { sort_data: direction ? [...others, { field: slug, direction }] : others });
}

export function updateFilterField(
  field: FieldModel,
  condition: FilterConditionModel | undefined,
): FieldModel {
  if (condition?.value !== ALL_CHOICES) return changeView(field, { filter_data: condition ?? null });
  const { comparison, field: slug } = condition;
  return changeView(field, { filter_data: { comparison, field: slug } as FilterConditionModel });
}

/** Applies what the member changed in the filter editor; a condition that was only looked at changes nothing. */
export function changeFilterField(
  field: FieldModel,
  opened: FilterConditionModel,
  edited: FilterConditionModel | undefined,
): FieldModel {
  const isUntouched = (['field', 'comparison', 'value'] as const).every((key) =>
    isEqual(opened[key], edited?.[key]),
  );
  return isUntouched ? field : updateFilterField(field, edited);
}

/** Shows the columns in this order. The others follow them in the list of all columns. */
export function showColumns(field: FieldModel, slugs: string[]): FieldModel {
  const { structure = [] } = field.params;
  const shown = slugs.flatMap((slug) => structure.find((column) => column.slug === slug) ?? []);
  const others = structure.filter((column) => !shown.includes(column));
  return changeParams(field, { structure: [...shown, ...others], visible_fields: slugs });
}

export function updateVisibleFields(field: FieldModel, slug: string): FieldModel {
  return changeParams(field, {
    visible_fields: field.params.visible_fields?.filter((other) => other !== slug),
  });
}

/** The parts of a compound column go with it. */
export function updateDeleteField(field: FieldModel, slug: string): FieldModel {
  const isKept = (address: string) => address !== slug && extractParentSlug(address) !== slug;
  const { structure, visible_fields: slugs } = field.params;
  const rules = getSubItemsView(field).sort_data?.filter((rule) => isKept(rule.field)) ?? [];
  return changeParams(updateSort(field, rules), {
    structure: structure?.filter((column) => isKept(column.slug)),
    visible_fields: slugs?.filter(isKept),
  });
}

/** Applies an action of the column menu. Those that open a sheet change nothing yet. */
export function runColumnAction(field: FieldModel, action: Actions, slug: string): FieldModel {
  switch (action) {
    case Actions.SORT_ASC:
      return updateSortField(field, slug, SortDirection.asc);
    case Actions.SORT_DESC:
      return updateSortField(field, slug, SortDirection.desc);
    case Actions.SORT_CLEAR:
      return updateSortField(field, slug);
    case Actions.REMOVE_FROM_DISPLAY:
      return updateVisibleFields(field, slug);
    case Actions.DELETE:
      return updateDeleteField(field, slug);
    default:
      return field;
  }
}

export function updateColumn(
  field: FieldModel,
  slug: string,
  change: (column: FieldModel) => FieldModel,
): FieldModel {
  const structure = field.params.structure?.map((column) => (column.slug === slug ? change(column) : column));
  return changeParams(field, { structure });
}

/** Adding it again changes nothing: the first request may have succeeded although its response was lost. */
export function handleAddSubItem(field: FieldModel, column: FieldModel): FieldModel {
  const { structure = [], visible_fields: slugs = [] } = field.params;
  return changeParams(field, {
    structure: upsertArray(structure, column, 'slug'),
    visible_fields: [...new Set([...slugs, column.slug])],
  });
}

/** The columns that can be filtered, each with the additional option "All". */
export function mapFilterAvailableFields(structure: readonly FieldModel[]): FieldModel[] {
  return structure
    .filter((column) => traitsOf(column.field_type).isFilterOfSubItems)
    .map((column) =>
      column.field_type === FieldType.yesnofield
        ? column
        : changeParams(column, { choices: [choiceAll(), ...(column.params.choices ?? [])] }),
    );
}

/** The initial rules of the sort editor: the stored ones, else the last standard column that still exists. */
export function defaultSortModel(
  { sort_data: stored }: SubItemsViewModel,
  structure: readonly FieldModel[],
  standard: readonly FieldModel[] = [],
): SortRuleModel[] {
  if (stored?.length) return stored.map((rule) => ({ ...rule }));
  const last = standard.at(-1)?.slug;
  const column = structure.find(({ slug }) => slug === last) ?? structure.at(-1);
  return column ? [{ field: column.slug, direction: SortDirection.asc }] : [];
}

function isWithoutValue(value: unknown): boolean {
  return value == null || value === '' || (Array.isArray(value) && value.length === 0);
}

/** The initial condition of the filter editor: the stored one, else a new one for the given column. */
export function defaultFilterModel(
  { filter_data: stored }: SubItemsViewModel,
  columns: readonly FieldModel[],
  slug: string,
): FilterConditionModel {
  const find = (wanted: string) => columns.find((column) => column.slug === wanted);
  // One on a deleted column is out of force, and the editor cannot show it.
  const filtered = stored && find(stored.field);
  if (filtered) {
    const value = isWithoutValue(stored.value) ? ALL_CHOICES : stored.value;
    return { comparison: stored.comparison, field: stored.field, field_type: filtered.field_type, value };
  }
  const column = find(slug) ?? columns.at(-1);
  const condition = {
    comparison: Comparisons.is,
    field: column?.slug ?? '',
    field_type: column?.field_type,
    value: ALL_CHOICES,
  };
  return adaptComparison(condition, columns);
}
