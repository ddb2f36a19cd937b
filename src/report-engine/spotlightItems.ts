import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import type { SpotlightItems } from '@/model/reports/SpotlightItem';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import { filterMap } from '@/utils/lists';
import { checkFilterFieldValue, isDateRangeFilterEmpty, isFilterValueEmpty } from './filterConditions';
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
  const fields = new Map(context.structure.map((field) => [field.slug, field]));
  const compiledRules = rules.map(({ color, filter, type }) => ({
    color,
    type,
    matchesAny: filter.operator === Operator.Or,
    conditions: filterMap(filter.fields, (condition) => {
      const field = fields.get(condition.field);
      return field && { slug: field.slug, test: compileCondition(condition, field, context) };
    }),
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

function compileCondition(
  condition: FilterConditionModel,
  field: FieldModel,
  { applicationId, stores }: RecordContext,
): (record: RecordModel) => boolean {
  const isUnfinished = isFilterValueEmpty(condition) && checkFilterFieldValue(condition);
  if (isUnfinished || isDateRangeFilterEmpty(condition)) return () => true;
  const { filterPredicate } = Config(field.field_type);
  return (record) => filterPredicate(condition, field, record[field.slug], stores, [], applicationId);
}
