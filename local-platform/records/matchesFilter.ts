import type { Application, Field, RecordData } from '../data/types.ts';
import { fieldTypes } from '../fields/registry.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { DateConditionValue } from './dateConditions.ts';
import { matcherOf } from './matchesValue.ts';
import { numberOf, valueAt } from './readValue.ts';
import { createViewerContext, type ViewerContext } from './viewerContext.ts';
import { partWriter } from './writeCompound.ts';

interface Condition {
  field: string;
  comparison: string;
  value?: unknown;
}

interface Group {
  operator?: string;
  conditions?: (Condition | Group)[];
  fields?: (Condition | Group)[];
  new_filters?: Group;
}

type RecordTest = (record: RecordData) => boolean;

/** These need no value; all others match every record until they have one. */
const comparisonsWithoutValue = new Set([
  'is_empty',
  'is_not_empty',
  'is_overdue',
  'is_not_overdue',
  'is_completed',
  'is_not_completed',
  'all_items_resolved',
  'not_all_items_resolved',
]);

/**
 * Whether a record, in the format of the API, matches a flat or nested filter; an empty filter matches all. Judges
 * each condition as the app does. For many records, use `compileFilter`.
 */
export function matchesFilter(filter: unknown, record: RecordData, request: PlatformRequest): boolean {
  return compileFilter(filter, request.data.applications.get(record.application_id), request)(record);
}

export function compileFilter(
  filter: unknown,
  application: Application | undefined,
  request: PlatformRequest,
): RecordTest {
  const context = createViewerContext(request);
  return (
    compileGroup(filter as Group | null | undefined, application?.structure ?? [], context) ?? (() => true)
  );
}

/** The slugs of the fields that a filter has conditions on. */
export function filteredFields(filter: unknown): string[] {
  return conditionsOf(filter as Group | null | undefined).flatMap((member) =>
    'field' in member ? [member.field.split('.')[0] ?? ''] : filteredFields(member),
  );
}

function conditionsOf(group: Group | null | undefined): (Condition | Group)[] {
  if (!group) return [];
  const members = [...(group.conditions ?? []), ...(group.fields ?? [])];
  return members.length > 0 ? members : conditionsOf(group.new_filters);
}

/** Returns undefined for a group without finished conditions, which must not decide an "or". */
function compileGroup(
  group: Group | null | undefined,
  structure: Field[],
  context: ViewerContext,
): RecordTest | undefined {
  if (!group) return undefined;
  const members = [...(group.conditions ?? []), ...(group.fields ?? [])];
  if (members.length === 0) return compileGroup(group.new_filters, structure, context);
  const tests = members
    .map((member) =>
      'field' in member
        ? compileCondition(member, structure, context)
        : compileGroup(member, structure, context),
    )
    .filter((test) => test !== undefined);
  if (tests.length === 0) return undefined;
  return group.operator === 'or'
    ? (record) => tests.some((test) => test(record))
    : (record) => tests.every((test) => test(record));
}

function compileCondition(
  { field: address, comparison, value }: Condition,
  structure: Field[],
  context: ViewerContext,
) {
  const [slug = '', part] = address.split('.');
  const field = structure.find((item) => item.slug === slug);
  // Otherwise a condition on a deleted field, which no editor shows, would hide all records.
  if (!field) return undefined;
  const nested = field.params.nested as Field[] | undefined;
  const addressed = nested?.find((item) => item.slug === part) ?? field;
  if (isUnfinished(comparison, value, addressed)) return undefined;
  const matches = matcherOf(addressed.field_type, field);
  const write = partWriter(field, part);
  return (record: RecordData) => matches(comparison, write(valueAt(record, slug, part)), value, context);
}

/** Whether a condition still lacks a value that can be compared. */
function isUnfinished(comparison: string, value: unknown, field: Field | undefined) {
  if (comparisonsWithoutValue.has(comparison)) return false;
  const { date_mode: mode, date_mode_value: details } = (value ?? {}) as DateConditionValue;
  if (mode === 'date_range') {
    const { lower, upper } = (details ?? {}) as { lower?: unknown; upper?: unknown };
    return !lower || !upper;
  }
  if (mode === 'past_number_of_days' || mode === 'next_number_of_days')
    return details == null || details === '' || !Number.isFinite(Number(details));
  if (value === null || value === undefined || value === '') return true;
  if (isComparedWithNumber(field)) return !Number.isFinite(numberOf(value));
  return typeof value === 'object' && Object.keys(value).length === 0;
}

/** Lookups and formulas are compared as their target. */
function isComparedWithNumber(field: Field | undefined): boolean {
  const target = field?.params.target_field_structure as Field | undefined;
  if (target) return isComparedWithNumber(target);
  const type = field?.field_type ?? '';
  // Times of day have the same comparisons.
  return type !== 'timefield' && ['number', 'checklist'].includes(fieldTypes[type]?.kind ?? '');
}
