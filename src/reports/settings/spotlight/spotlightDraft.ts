import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import { Comparisons } from '@/model/reports/Comparisons';
import { isFieldAvailable } from '@/model/reports/filterFields';
import { getComparison, trimCondition } from '@/model/reports/filterForm';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { spotlightDefaultItem } from '@/model/reports/spotlightDefaults';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { randomUUID } from '@/platform/randomUUID';
import { isUnfinished } from '@/report-engine/filterConditions';
import { compareTexts } from '@/report-engine/pipeline/collation';
import { isArray } from '@/utils/lists';

// The editor of highlighting rules works on a copy, in which every rule and condition has an id.

export type DraftRule = SpotlightRuleModel & { id: string };

export function addIds(rule: SpotlightRuleModel): DraftRule {
  const fields = rule.filter.fields.map((condition) => ({ ...condition, id: randomUUID() }));
  return { ...rule, id: randomUUID(), filter: { ...rule.filter, fields } };
}

/** The stored rules without conditions on deleted fields, but with at least one rule. */
export function openSpotlights(
  rules: readonly SpotlightRuleModel[],
  fields: Readonly<Record<string, FieldModel>>,
): DraftRule[] {
  const known = rules
    .map((rule) =>
      changeConditions(rule, (items) => items.filter(({ field }) => Object.hasOwn(fields, field))),
    )
    .filter(({ filter }) => filter.fields.length > 0);
  return (known.length > 0 ? known : [spotlightDefaultItem()]).map(addIds);
}

/** The edited rules in their stored form, without unfinished conditions. */
export function closeSpotlights(rules: readonly DraftRule[]): SpotlightRuleModel[] {
  return rules
    .map(({ id: _id, ...rule }) =>
      changeConditions(rule, (items) =>
        items
          .map(trimCondition)
          .filter((condition) => !isUnfinished(condition))
          .map(({ id: _conditionId, ...condition }) => condition),
      ),
    )
    .filter(({ filter }) => filter.fields.length > 0);
}

export function changeConditions<Rule extends SpotlightRuleModel>(
  rule: Rule,
  change: (conditions: FilterConditionModel[]) => FilterConditionModel[],
): Rule {
  return { ...rule, filter: { ...rule.filter, fields: change(rule.filter.fields) } };
}

/** The fields that can be highlighted, sorted by label. The field picker disables those that lack settings. */
export function getSpotlightFields(structure: readonly FieldModel[]): FieldModel[] {
  return structure
    .filter((field) => !field.params?.hidden)
    .sort((a, b) => compareTexts(a.label.toLowerCase(), b.label.toLowerCase()));
}

/** A condition without a value, with the first comparison of the field's type. */
export function createCondition(field: FieldModel, registry: FieldsRegistry): FilterConditionModel {
  return {
    field: field.slug,
    field_type: field.field_type,
    comparison: getComparison(field, registry),
    value: null,
    id: randomUUID(),
  };
}

/** The condition that new rules start with. */
export function createFirstCondition(
  fields: readonly FieldModel[],
  registry: FieldsRegistry,
): FilterConditionModel | undefined {
  const field = fields.find((candidate) => isFieldAvailable(candidate, ViewControlType.Spotlight));
  return field && createCondition(field, registry);
}

/** Their values are chosen from a list. */
const listComparisons: readonly Comparisons[] = [
  Comparisons.file_type_is,
  Comparisons.is_any_of,
  Comparisons.is_none_of,
  Comparisons.is_exactly,
  Comparisons.has_all_of,
  Comparisons.has_any_of,
  Comparisons.has_none_of,
];
const textComparisons: readonly Comparisons[] = [
  Comparisons.is_contains,
  Comparisons.is_not_contains,
  Comparisons.file_name_contains,
];

/** Comparisons of a field with a single choice: with one choice, and with several. */
const oneChoice: readonly Comparisons[] = [Comparisons.is, Comparisons.is_not];
const severalChoices: readonly Comparisons[] = [Comparisons.is_any_of, Comparisons.is_none_of];

/** Another comparison keeps the value, unless it needs another kind of value. */
export function changeComparison(
  condition: FilterConditionModel,
  comparison: Comparisons,
): FilterConditionModel {
  const { value } = condition;
  // Convert the value, because "Done" drops conditions without one.
  if (severalChoices.includes(comparison) && typeof value === 'string' && value !== '')
    return { ...condition, comparison, value: [value] };
  if (oneChoice.includes(comparison) && isArray(value) && value.length === 1)
    return { ...condition, comparison, value: value[0] };
  const isKept = [listComparisons, textComparisons].every(
    (group) => group.includes(comparison) === group.includes(condition.comparison),
  );
  const isText = typeof value === 'string' && !listComparisons.includes(comparison);
  return { ...condition, comparison, value: isKept || isText ? value : null };
}
