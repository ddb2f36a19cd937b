import * as v from 'valibot';
import { validItems } from '@/api/repairs';

/** Anything else in the chart's data is between the platform and its chart page. */
const ChartDataModel = v.looseObject({ series: v.array(v.unknown()) });

const ShownText = v.pipe(v.union([v.string(), v.number()]), v.transform(String));

const TotalModel = v.object({
  fieldLabel: ShownText,
  /** With the unit and separators of the field. */
  formattedValue: ShownText,
  /** The kind of total, such as "AVERAGE". */
  aggregation: v.string(),
});

const LegendModel = v.object({
  id: v.union([v.string(), v.number()]),
  color: v.fallback(v.optional(v.string()), undefined),
  label: ShownText,
});

/** The platform's answer for a chart. */
export const ChartValueModel = v.union([
  /** The chart could not be calculated, for example because its application was deleted. */
  v.object({ error: v.literal(true) }),
  v.object({
    error: v.fallback(v.literal(false), false),
    data: v.object({
      data: v.nullish(ChartDataModel),
      totals: v.fallback(v.optional(validItems(TotalModel), []), []),
      legends: v.fallback(v.optional(validItems(LegendModel), []), []),
    }),
  }),
]);

export type ChartData = v.InferOutput<typeof ChartDataModel>;
export type ChartTotal = v.InferOutput<typeof TotalModel>;
export type ChartLegend = v.InferOutput<typeof LegendModel>;
