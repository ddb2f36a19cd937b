import type { Application, Field, JsonObject, RecordData } from '../data/types.ts';
import { labelsOf } from '../fields/labelsOf.ts';
import { currencies } from '../fields/registry.ts';
import { resultField } from '../fields/resultField.ts';
import type { ChartData } from '../pages/chart/ChartMessage.ts';
import { aggregate } from '../records/computedValues.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { chartColors, groupRecords, type ChartCategory, type ChartGroup } from './chartGroups.ts';
import { hasFields, measuredApplication, measuredRecords, numbersOf } from './measuredRecords.ts';

interface ChartValue {
  slug: string;
  aggregation?: { type?: string };
  color?: { background?: string };
}

const totalNames: { [aggregation: string]: string | undefined } = {
  avg: 'AVERAGE',
  average: 'AVERAGE',
  min: 'MINIMUM',
  max: 'MAXIMUM',
};

/** What a chart draws and what the app writes around it: one group per category, one or more series of figures. */
export function chartData(request: PlatformRequest, params: JsonObject) {
  const application = measuredApplication(request, params);
  const kind = String(params.chart_type);
  const isPerCategory = /pie|donut|scatter|bubble/.test(kind);
  const [category, second] = (params.categories ?? []) as ChartCategory[];
  const splitBy = isPerCategory || !second?.slug ? undefined : second;
  const all = (params.values ?? []) as ChartValue[];
  const values = splitBy || /pie|donut/.test(kind) ? all.slice(0, 1) : all;

  const slugs = [...values, category, splitBy].map((item) => item?.slug ?? '');
  if (!application || !hasFields(application, slugs))
    return { data: { data: emptyData(), totals: [], legends: [] }, error: true };
  const records = measuredRecords(request, application, params.filter, slugs);
  const groups = groupRecords(request, application, records, category);
  const series = splitBy
    ? splitSeries(application, groups, values[0], groupRecords(request, application, records, splitBy))
    : values.map((value, index) => ({
        name: fieldOf(application, value)?.label ?? value.slug,
        color: value.color?.background ?? chartColors[index % chartColors.length] ?? '',
        data: groups.map((group) => figureOf(application, value, group.records)),
      }));
  const hasFigures = series.some((item) => item.data.some((figure) => figure !== null));
  if (!hasFigures) return { data: { data: emptyData(), totals: [], legends: [] }, error: false };

  const categories = groups.map(({ label }) => label);
  const data: ChartData = {
    series,
    categories,
    colors: series.map(({ color }) => color),
    groupColors: groups.map(({ color }) => color),
    meta: { categories },
    groupFilters: groups.map(({ filter }) => filter),
  };
  const totals = values.map((value) => ({
    fieldLabel: fieldOf(application, value)?.label ?? value.slug,
    formattedValue: formatFigure(application, value, figureOf(application, value, records)),
    aggregation: totalNames[value.aggregation?.type ?? ''] ?? 'TOTAL',
  }));
  return { data: { data, totals, legends: legendsOf(kind, isPerCategory, groups, series) }, error: false };
}

/** One series for each value of the second category. */
function splitSeries(
  application: Application,
  groups: ChartGroup[],
  value: ChartValue | undefined,
  parts: ChartGroup[],
) {
  if (!value) return [];
  return parts.map(({ label, color, filter, records }) => {
    const included = new Set(records);
    const data = groups.map((group) =>
      figureOf(
        application,
        value,
        group.records.filter((record) => included.has(record)),
      ),
    );
    return { name: label, color, filter: filter ?? undefined, data };
  });
}

/** Charts whose colours stand for categories explain these, all others their series. */
function legendsOf(
  kind: string,
  isPerCategory: boolean,
  groups: ChartGroup[],
  series: { name: string; color: string }[],
) {
  if (kind === 'heatmap') return [];
  const hasOneColor = /line|area/.test(kind);
  const items =
    isPerCategory || (series.length === 1 && !hasOneColor)
      ? groups
      : series.map(({ name, color }) => ({ label: name, color }));
  return items.map(({ label, color }, index) => ({ id: String(index), label, color }));
}

const fieldOf = ({ structure }: Application, { slug }: ChartValue) =>
  structure.find((field) => field.slug === slug);

/** The field whose settings the figures have. */
function measuredField(application: Application, value: ChartValue) {
  const field = fieldOf(application, value);
  return field && resultField(field);
}

const isCount = ({ aggregation }: ChartValue) => (aggregation?.type ?? 'count') === 'count';
const isDuration = (field: Field | undefined) => /duration|timetracking/.test(field?.field_type ?? '');

/** Null without any number, except for sums and counts. Durations are in hours. */
function figureOf(application: Application, value: ChartValue, records: RecordData[]) {
  if (isCount(value)) return records.length;
  const figure = aggregate(value.aggregation?.type ?? '', numbersOf(records, fieldOf(application, value)));
  return figure !== null && isDuration(measuredField(application, value))
    ? Math.round(figure / 360) / 10
    : figure;
}

export function formatFigure(application: Application, value: ChartValue, figure: number | null) {
  if (figure === null) return '-';
  if (isCount(value)) return figure.toLocaleString('en-US');
  const measured = measuredField(application, value);
  const { precision, separator, currency } = measured?.params ?? {};
  const { prefix, suffix } = measured ? labelsOf(measured) : { prefix: '', suffix: '' };
  const isAmount = measured?.field_type === 'currencyfield';
  const digits = typeof precision === 'number' ? precision : isAmount ? 0 : undefined;
  const rounded = roundHalfUp(figure, digits ?? 2);
  const minus = rounded < 0 ? '-' : '';
  const number = Math.abs(rounded).toLocaleString('en-US', {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits ?? 2,
    useGrouping: separator !== false,
  });
  if (isDuration(measured)) return `${minus}${number} hours`;
  const sign = isAmount && currencies.find(({ code }) => code === (currency || 'USD'))?.sign;
  const unit = /percent/.test(measured?.field_type ?? '') ? '%' : suffix;
  return `${minus}${sign || prefix}${number}${unit}`;
}

/** As the figure of a widget is rounded: -2.5 is -2. Moves the decimal point in the text, because 1.005 * 100 is below 100.5. */
function roundHalfUp(figure: number, digits: number) {
  const shift = (number: number, places: number) =>
    String(number).includes('e') ? number * 10 ** places : Number(`${number}e${places}`);
  return shift(Math.round(shift(figure, digits)), -digits);
}

function emptyData(): ChartData {
  return {
    series: [],
    categories: [],
    colors: [],
    groupColors: [],
    meta: { categories: [] },
    groupFilters: [],
  };
}
