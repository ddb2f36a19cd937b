import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import {
  extractNestedDateRangeFieldsToStructures,
  removeLocationNestedFromAddressField,
} from '@/model/fields/nestedFields';
import { findDateRangeFields, getFieldsWithNestedFieldsDictionary } from '@/model/reports/filterFields';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { sortBy } from '@/utils/sortBy';

// The sort and group editor works on a copy of the rules, in which every rule has an id.

export type WorkingRule = SortRuleModel & { id: string };

let lastId = 0;
const withNewId = (rule: SortRuleModel): WorkingRule => ({ ...rule, id: String(++lastId) });

/** The rule that the editor offers when there is none. */
const defaultSortData = withNewId({ field: 'title', direction: SortDirection.asc });

export function addUniqueIdsToSortFields(rules: readonly SortRuleModel[]): WorkingRule[] {
  return rules.length > 0 ? rules.map(withNewId) : [defaultSortData];
}

export function clearSortIds(rules: readonly SortRuleModel[]): SortRuleModel[] {
  return rules.map(({ id: _id, ...rule }) => rule);
}

export function updateSortField(rules: readonly WorkingRule[], changed: WorkingRule): WorkingRule[] {
  return rules.map((rule) => (rule.id === changed.id ? changed : rule));
}

export function addNewSortField({ slug }: FieldModel): WorkingRule {
  return withNewId({ field: slug, direction: SortDirection.asc });
}

/** The fields that a list of rules can use. Of a date range, one of its dates is offered. */
export function getRuleFields(structure: readonly FieldModel[]) {
  const shown = structure.filter((field) => !field.params?.hidden);
  const fields = extractNestedDateRangeFieldsToStructures(shown, findDateRangeFields(shown));
  return {
    /** To choose from, sorted by label. */
    choices: sortBy(
      fields.map((field) =>
        field.field_type === FieldType.addressfield ? removeLocationNestedFromAddressField(field) : field,
      ),
      ({ label }) => label,
    ),
    /** Every field that a stored rule can name: parts too, and whole date ranges, which the menu of a column sorts by. */
    dictionary: getFieldsWithNestedFieldsDictionary(shown),
  };
}

/** The rules without those on deleted or hidden fields. */
export function getKnownRules(
  rules: readonly SortRuleModel[],
  structure: readonly FieldModel[],
): SortRuleModel[] {
  const { dictionary } = getRuleFields(structure);
  return rules.filter(({ field }) => Object.hasOwn(dictionary, field));
}

/** The fields that no rule uses yet. A rule on a part of a compound field uses the whole field. */
export function getFreeFields(choices: readonly FieldModel[], rules: readonly SortRuleModel[]): FieldModel[] {
  const used = new Set(rules.flatMap(({ field }) => [field, extractParentSlug(field)]));
  return choices.filter(({ slug }) => !used.has(slug));
}

/** The fields that a rule can change to. When every field is used, that is its own: it can take another part of it. */
export function getOfferedFields(
  choices: readonly FieldModel[],
  rules: readonly SortRuleModel[],
  targeted: SortRuleModel | undefined,
): FieldModel[] {
  const free = getFreeFields(choices, rules);
  if (free.length > 0) return free;
  return getFreeFields(
    choices,
    rules.filter((rule) => rule !== targeted),
  );
}
