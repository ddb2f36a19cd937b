import { Config } from '@/fields/Config';
import { extractParentSlug, isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { createPartReader, findPartHolder, getPart } from '@/model/fields/partValue';
import type { RecordModel } from '@/model/records/RecordModel';
import { Comparisons } from '@/model/reports/Comparisons';
import { findFieldByAddress } from '@/model/reports/filterFields';
import {
  checkIsGroupedCondition,
  type FilterConditionModel,
  type FilterGroupModel,
} from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { filterMap } from '@/utils/lists';
import { getFieldTypeBySlug, isFilterValueEmpty, isUnfinished } from '../filterConditions';
import type { RecordTest } from './createRecordFilter';
import type { RecordContext } from './RecordContext';

const emptinessComparisons: ReadonlySet<Comparisons> = new Set([
  Comparisons.is_empty,
  Comparisons.is_not_empty,
]);

interface FilterOptions {
  /** Also applies conditions to records without a value, and conditions without a value of their own. */
  strict?: boolean;
  /** Also applies conditions to records without a value, as the platform does. */
  judgesMissing?: boolean;
}

/** A record's value of a field or nested field; null when there is none. */
export function extractFieldValue(
  { field }: Pick<FilterConditionModel, 'field'>,
  record: RecordModel,
): unknown {
  if (!isNestedFieldBySlug(field)) return record[field] ?? null;
  const holder = findPartHolder(record[extractParentSlug(field)], field);
  return holder == null ? null : getPart(holder, field);
}

/** The field of a condition. An unknown part of a field is treated as text. */
function getConditionField(slug: string, structure: readonly FieldModel[]): FieldModel {
  const field = findFieldByAddress(slug, structure);
  return field ?? { slug, label: '', field_type: FieldType.textfield, params: {} };
}

/** Compiles a filter to a predicate. Returns undefined when every record matches. */
export function compileFilter(
  { conditions, operator }: FilterGroupModel,
  context: RecordContext,
  options: FilterOptions = {},
): RecordTest | undefined {
  // Unfinished conditions are left out, and so are the empty groups that deleting a field leaves behind: they must not
  // make an "or" match everything.
  const tests = filterMap(conditions, (item) =>
    checkIsGroupedCondition(item)
      ? compileFilter(item, context, options)
      : compileCondition(item, context, options),
  );
  if (tests.length <= 1) return tests[0];
  const decides = operator === Operator.Or;
  return (record) => {
    for (const test of tests) if (test(record) === decides) return decides;
    return !decides;
  };
}

function compileCondition(
  condition: FilterConditionModel,
  { applicationId, structure, stores }: RecordContext,
  { strict = false, judgesMissing = strict }: FilterOptions,
): RecordTest | undefined {
  // No editor shows a condition on a deleted field. The platform leaves it out too.
  if (!structure.some(({ slug }) => slug === extractParentSlug(condition.field))) return undefined;
  const field = getConditionField(condition.field, structure);
  if (!(strict && isFilterValueEmpty(condition)) && isUnfinished(condition, field)) return undefined;

  // The platform has already applied the report's filter, and other conditions keep records without a value, so that
  // a new record stays visible until it is filled in.
  const isMissingJudged = judgesMissing || emptinessComparisons.has(condition.comparison);
  const { filterPredicate } = Config(getFieldTypeBySlug(structure, condition.field));
  const readPart = isNestedFieldBySlug(condition.field)
    ? createPartReader(condition.field, structure)
    : undefined;
  let hasFailed = false;
  return (record) => {
    try {
      const value = readPart
        ? readPart(extractFieldValue(condition, record))
        : (record[condition.field] ?? null);
      if (value === null && !isMissingJudged) return true;
      return filterPredicate(condition, field, value, stores, [], applicationId);
    } catch (error) {
      // An error usually repeats for thousands of records: report it once.
      if (!hasFailed)
        void ErrorReportingService.captureException(error, { applicationId, field: field.slug });
      hasFailed = true;
      return true;
    }
  };
}
