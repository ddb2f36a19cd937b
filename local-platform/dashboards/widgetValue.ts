import type { Application, Choice, Field, JsonObject, RecordData } from '../data/types.ts';
import { comparisonOptions } from '../fields/comparisons.ts';
import { fieldTypes } from '../fields/registry.ts';
import { aggregate, presentRecord } from '../records/computedValues.ts';
import { compileFilter } from '../records/matchesFilter.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { isVisible } from '../solutions/access.ts';

const periods: { [period: string]: number } = {
  daily: 1,
  weekly: 7,
  monthly: 30,
  quarterly: 91,
  annually: 365,
};
const colors = ['#3A86FF', '#3EAC40', '#FF9210', '#883CD0', '#EC506E', '#17C4C4', '#FFB938', '#6A849B'];
const DAY = 86_400_000;

/** The calculated number of a widget, and that of the previous period. */
export function widgetFigure(request: PlatformRequest, params: JsonObject) {
  const application = applicationOf(request, params);
  if (!application) return { current_value: 0, previous_value: 0, invalid: true };
  const records = matchingRecords(request, application, params.filter);
  const name = String(params.function_type ?? 'count');
  const slug = String(params.field_slug ?? '');
  const figure = (items: RecordData[]) =>
    name === 'count' || !slug ? items.length : (aggregate(name, numbersOf(items, slug)) ?? 0);
  const { date_field, period = '' } = (params.time_frame ?? {}) as { date_field?: string; period?: string };
  const days = periods[period];
  if (!date_field || !days) return { current_value: figure(records), previous_value: 0, invalid: false };
  const within = (from: number, to: number) =>
    records.filter((record) => {
      const age = (Date.now() - dateOf(record[date_field])) / DAY;
      return age >= from && age < to;
    });
  return {
    current_value: figure(within(0, days)),
    previous_value: figure(within(days, 2 * days)),
    invalid: false,
  };
}

/** The data series of a chart, with a value for each category of the first field. */
export function chartData(request: PlatformRequest, params: JsonObject) {
  const application = applicationOf(request, params);
  if (!application) return { data: emptyChart(), error: true };
  const records = matchingRecords(request, application, params.filter);
  const values = (params.values ?? []) as {
    slug: string;
    aggregation?: { type?: string };
    color?: { background?: string };
  }[];
  const [category] = (params.categories ?? []) as { slug: string | null }[];
  const field = application.structure.find((item) => item.slug === category?.slug);
  const groups = field
    ? groupsOf(field, records)
    : [{ label: 'All', color: colors[0], records, filter: null }];
  const fieldNamed = (slug: string) => application.structure.find((item) => item.slug === slug);
  const figure = (items: RecordData[], slug: string, type = 'count') =>
    type === 'count' ? items.length : (aggregate(type, numbersOf(items, slug)) ?? 0);
  const series = values.map(({ slug, aggregation, color }, index) => ({
    name: fieldNamed(slug)?.label ?? slug,
    color: color?.background ?? colors[index % colors.length],
    data: groups.map((group) => figure(group.records, slug, aggregation?.type)),
  }));
  const data = {
    series,
    categories: groups.map((group) => group.label),
    colors: series.map((item) => item.color),
    groupColors: groups.map((group) => group.color),
    meta: { categories: groups.map((group) => group.label) },
    groupFilters: groups.map((group) => group.filter),
  };
  const totals = series.map((item) => ({
    fieldLabel: item.name,
    formattedValue: item.data.reduce((sum, value) => sum + value, 0).toLocaleString('en-US'),
    aggregation: 'TOTAL',
  }));
  const legends =
    series.length === 1
      ? groups.map((group) => ({ id: group.label, color: group.color, label: group.label }))
      : series.map((item) => ({ id: item.name, color: item.color, label: item.name }));
  return { data: { data, totals, legends }, error: false };
}

function groupsOf(field: Field, records: RecordData[]) {
  const choices = (field.params.choices ?? []) as Choice[];
  const found = new Map<string, RecordData[]>();
  for (const record of records) {
    for (const key of keysOf(record[field.slug])) found.set(key, [...(found.get(key) ?? []), record]);
  }
  const position = (key: string) => choices.findIndex((choice) => choice.value === key);
  return [...found]
    .sort(([a], [b]) => position(a) - position(b))
    .map(([key, items], index) => {
      const choice = choices[position(key)];
      return {
        label: choice?.label ?? (key || '(Empty)'),
        color: choice?.value_color ?? colors[index % colors.length],
        records: items,
        filter: { operator: 'and', fields: [{ field: field.slug, ...conditionFor(field, key) }] },
      };
    });
}

/** The condition that the records of a group match, in a comparison of the field's type. */
function conditionFor({ field_type: type }: Field, key: string) {
  if (type === 'yesnofield') return { comparison: 'is', value: key === 'true' };
  if (!key) return { comparison: 'is_empty', value: null };
  const known = comparisonOptions(fieldTypes[type]?.kind ?? 'text').map(({ value }) => value);
  if (known.includes('has_any_of')) return { comparison: 'has_any_of', value: [key] };
  return { comparison: known.includes('is_equal_to') ? 'is_equal_to' : 'is', value: key };
}

function keysOf(value: unknown): string[] {
  if (Array.isArray(value)) return value.length > 0 ? value.map(String) : [''];
  if (typeof value === 'object' && value !== null)
    return [String((value as { value?: unknown }).value ?? '')];
  return [String(value ?? '')];
}

function applicationOf(request: PlatformRequest, params: JsonObject): Application | undefined {
  const { data, account } = request;
  const application = data.applications.get(String(params.application));
  const solution = data.solutions.get(application?.solution);
  if (!application || !solution || application.account !== account.id || solution.delete_date)
    return undefined;
  return account.is_template || isVisible(data, solution, request.member) ? application : undefined;
}

function matchingRecords(request: PlatformRequest, application: Application, filter: unknown) {
  return request.data.records
    .group(application.id)
    .filter((record) => !record.deleted_date.date)
    .map((record) => presentRecord(request.data, record))
    .filter(compileFilter(filter, application, request));
}

function numbersOf(records: RecordData[], slug: string) {
  return records
    .map((record) => {
      const value = record[slug];
      if (typeof value !== 'object' || value === null)
        return value === null || value === '' ? Number.NaN : Number(value);
      const { total_duration, total_votes, count } = value as { [key: string]: unknown };
      return Number(total_duration ?? total_votes ?? count);
    })
    .filter(Number.isFinite);
}

function dateOf(value: unknown) {
  const { date, on, to_date, from_date } = (value ?? {}) as { [key: string]: unknown };
  const nested = (to_date ?? from_date) as { date?: string } | undefined;
  return Date.parse(String(date ?? on ?? nested?.date ?? ''));
}

function emptyChart() {
  const data = {
    series: [],
    categories: [],
    colors: [],
    groupColors: [],
    meta: { categories: [] },
    groupFilters: [],
  };
  return { data, totals: [], legends: [] };
}
