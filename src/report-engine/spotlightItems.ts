import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { RecordModel } from '@/model/records/RecordModel';
import { findFieldByAddress } from '@/model/reports/filterFields';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { getComparisonOptions } from '@/model/reports/getComparisonOptions';
import type { SpotlightItems } from '@/model/reports/SpotlightItem';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import { filterMap } from '@/utils/lists';
import { isUnfinished } from './filterConditions';
import { compileFilter } from './pipeline/filterRecords';
import { keepBeside, type Records } from './pipeline/keepBeside';
import type { RecordContext } from './pipeline/RecordContext';

/**
 * Compiles highlighting rules to a function that returns the colours of a record, if it has any. When several rules match
 * a value, the last one wins.
 */
export function compileSpotlights(
  rules: readonly SpotlightRuleModel[],
  context: RecordContext,
): (record: RecordModel) => SpotlightItems | undefined {
  const compiledRules = filterMap(rules, ({ color, filter, type }) => {
    const conditions = filter.fields.filter((condition) => isInForce(condition, context));
    const matches = compileFilter({ operator: filter.operator, conditions }, context, {
      judgesMissing: true,
    });
    // A part of a value highlights the whole value.
    const slugs = conditions.map(({ field }) => extractParentSlug(field));
    return matches && { color, type, matches, slugs };
  });

  return (record) => {
    let items: SpotlightItems | undefined;
    for (const { color, type, matches, slugs } of compiledRules) {
      if (!matches(record)) continue;
      for (const slug of slugs) {
        const value = record.id + slug;
        items ??= {};
        items[value] = { type, color, value, recordId: record.id };
      }
    }
    return items;
  };
}

/**
 * False for a condition on a deleted field, for one without its value, and for one that the field no longer has since it
 * got another type: a filter lets every record pass then, but a highlight must not colour them all.
 */
function isInForce(condition: FilterConditionModel, { structure, stores }: RecordContext): boolean {
  const field = findFieldByAddress(condition.field, structure);
  if (!field || isUnfinished(condition, field)) return false;
  const options = getComparisonOptions(field, stores.fieldsRegistryStore?.fieldsRegistry ?? {});
  return options.length === 0 || options.some(({ value }) => value === condition.comparison);
}

/** Returns a function that tells whether any record has colours. It reads no more records than that takes. */
export function createSpotlightSearch(
  getItems: (record: RecordModel) => SpotlightItems | undefined,
): (records: Records) => boolean {
  let isFound = false;
  const judge = keepBeside((record) => {
    const hasItems = getItems(record) !== undefined;
    isFound ||= hasItems;
    return hasItems;
  });
  return (records) => {
    // The record that was found before may have changed.
    isFound = judge(records, () => false).includes(true);
    judge(records, () => !isFound);
    return isFound;
  };
}
