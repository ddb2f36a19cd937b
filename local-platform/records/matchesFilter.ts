import type { RecordData } from '../data/types.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { isEmptyValue } from './validation.ts';

interface Condition {
  field: string;
  comparison: string;
  value: unknown;
}

interface Group {
  operator?: string;
  conditions?: (Condition | Group)[];
  fields?: (Condition | Group)[];
  new_filters?: Group;
}

/** Whether a record matches a flat or nested filter; an empty filter matches all. */
export function matchesFilter(filter: unknown, record: RecordData, request: PlatformRequest): boolean {
  const group = filter as Group | null | undefined;
  const members = [...(group?.conditions ?? []), ...(group?.fields ?? [])];
  if (members.length === 0) {
    return group?.new_filters ? matchesFilter(group.new_filters, record, request) : true;
  }
  const test = (member: Condition | Group) =>
    'field' in member
      ? matchesCondition(member, valueAt(record, member.field), request)
      : matchesFilter(member, record, request);
  return group?.operator === 'or' ? members.some(test) : members.every(test);
}

function valueAt(record: RecordData, address: string) {
  const [slug = '', part] = address.split('.');
  const value = record[slug];
  return part ? (value as { [key: string]: unknown } | null)?.[part] : value;
}

function matchesCondition({ comparison, value }: Condition, actual: unknown, request: PlatformRequest) {
  const held = items(actual);
  const wanted = items(value).map((item) => (item === 'current_member' ? request.member.id : item));
  const text = String(value ?? '').toLowerCase();
  const contains = () => held.some((item) => String(item).toLowerCase().includes(text));
  const order = () => {
    const dates = (value as { date_mode?: string } | null)?.date_mode ? dateOf(value) : undefined;
    return dates === undefined ? Number(held[0]) - Number(value) : Date.parse(String(held[0])) - dates;
  };
  const tests: { [comparison: string]: () => boolean } = {
    is: () =>
      held.some((item) => wanted.some((other) => String(item).toLowerCase() === String(other).toLowerCase())),
    contains,
    is_empty: () => held.length === 0,
    has_all_of: () => wanted.every((item) => held.includes(item)),
    has_any_of: () => wanted.some((item) => held.includes(item)),
    is_any_of: () => wanted.some((item) => held.includes(item)),
    is_exactly: () => held.length === wanted.length && wanted.every((item) => held.includes(item)),
    is_equal_to: () => order() === 0,
    is_greater_than: () => order() > 0,
    is_less_than: () => order() < 0,
    is_after: () => order() > 0,
    is_before: () => order() < 0,
    is_completed: () => held.includes('complete'),
  };
  const opposites: { [comparison: string]: string } = {
    is_not: 'is',
    not_contains: 'contains',
    is_not_empty: 'is_empty',
    has_none_of: 'has_any_of',
    is_none_of: 'is_any_of',
    is_not_equal_to: 'is_equal_to',
    is_equal_or_less_than: 'is_greater_than',
    is_equal_or_greater_than: 'is_less_than',
    is_on_or_before: 'is_after',
    is_on_or_after: 'is_before',
    is_not_completed: 'is_completed',
  };
  const opposite = tests[opposites[comparison] ?? ''];
  return opposite ? !opposite() : (tests[comparison]?.() ?? true);
}

/** Flattens a field's value to a list of plain values. */
function items(value: unknown): unknown[] {
  if (isEmptyValue(value)) return [];
  if (Array.isArray(value)) return value.flatMap(items);
  if (typeof value !== 'object') return [value];
  const { value: choice, date, to_date, sys_root } = value as { [key: string]: unknown };
  return items(choice ?? date ?? sys_root ?? to_date);
}

function dateOf(value: unknown) {
  const { date_mode, date_mode_value } = value as { date_mode: string; date_mode_value: unknown };
  const day = 86_400_000;
  const today = Math.floor(Date.now() / day) * day;
  const offsets: { [mode: string]: number } = {
    today: 0,
    tomorrow: 1,
    yesterday: -1,
    one_week_ago: -7,
    one_week_from_now: 7,
    one_month_ago: -30,
    one_month_from_now: 30,
  };
  return date_mode in offsets ? today + (offsets[date_mode] ?? 0) * day : Date.parse(String(date_mode_value));
}
