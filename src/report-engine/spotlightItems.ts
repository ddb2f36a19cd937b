import { Config } from '@/fields/Config';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { RecordModel } from '@/model/records/RecordModel';
import { findFieldByAddress } from '@/model/reports/filterFields';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import type { SpotlightItems } from '@/model/reports/SpotlightItem';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import { filterMap } from '@/utils/lists';
import { getFieldTypeBySlug, isUnfinished } from './filterConditions';
import { extractFieldValue } from './pipeline/filterRecords';
import type { Records } from './pipeline/keepBeside';
import type { RecordContext } from './pipeline/RecordContext';

/**
 * Computes the colours of the highlighting rules, by record id. When several rules match a value, the last one
 * wins.
 */
export function getSpotlightItems(
  records: Records,
  rules: readonly SpotlightRuleModel[],
  context: RecordContext,
): Map<string, SpotlightItems> {
  const compiledRules = rules.map(({ color, filter, type }) => ({
    color,
    type,
    matchesAny: filter.operator === Operator.Or,
    conditions: filterMap(filter.fields, (condition) => compileCondition(condition, context)),
  }));

  const itemsByRecord = new Map<string, SpotlightItems>();
  for (const record of records) {
    let items: SpotlightItems | undefined;
    for (const { color, type, matchesAny, conditions } of compiledRules) {
      const matches = matchesAny
        ? conditions.some(({ test }) => test(record))
        : conditions.every(({ test }) => test(record));
      if (!matches) continue;
      for (const { slug } of conditions) {
        const value = record.id + slug;
        items ??= {};
        items[value] = { type, color, value, recordId: record.id };
      }
    }
    if (items) itemsByRecord.set(record.id, items);
  }
  return itemsByRecord;
}

/** Undefined for a condition on a deleted field, and for one without its value. */
function compileCondition(
  condition: FilterConditionModel,
  { applicationId, structure, stores }: RecordContext,
): { slug: string; test: (record: RecordModel) => boolean } | undefined {
  const field = findFieldByAddress(condition.field, structure);
  if (!field || isUnfinished(condition, field)) return undefined;
  const { filterPredicate } = Config(getFieldTypeBySlug(structure, condition.field));
  return {
    // A part of a value highlights the whole value.
    slug: extractParentSlug(condition.field),
    test: (record) =>
      filterPredicate(condition, field, extractFieldValue(condition, record), stores, [], applicationId),
  };
}
