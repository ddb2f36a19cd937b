import type { Choice, Field, JsonObject, RecordData } from '../data/types.ts';
import { comparisonOptions } from '../fields/comparisons.ts';
import { fieldTypes } from '../fields/registry.ts';
import { aggregate } from '../records/computedValues.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { measuredApplication, measuredRecords, numbersOf } from './measuredRecords.ts';

const colors = ['#3A86FF', '#3EAC40', '#FF9210', '#883CD0', '#EC506E', '#17C4C4', '#FFB938', '#6A849B'];

/** The data series of a chart, with a value for each category of the first field. */
export function chartData(request: PlatformRequest, params: JsonObject) {
  const application = measuredApplication(request, params);
  if (!application) return { data: emptyChart(), error: true };
  const values = (params.values ?? []) as {
    slug: string;
    aggregation?: { type?: string };
    color?: { background?: string };
  }[];
  const [category] = (params.categories ?? []) as { slug: string | null }[];
  const field = application.structure.find((item) => item.slug === category?.slug);
  const slugs = [...values.map(({ slug }) => slug), category?.slug ?? ''];
  const records = measuredRecords(request, application, params.filter, slugs);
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
