import * as v from 'valibot';

/** Anything else in the chart's data is between the platform and its chart page. */
const ChartDataModel = v.looseObject({ series: v.array(v.unknown()) });

const TotalModel = v.looseObject({
  fieldLabel: v.string(),
  /** With the unit and separators of the field. */
  formattedValue: v.string(),
  /** The kind of total, such as "AVERAGE". */
  aggregation: v.string(),
});

const LegendModel = v.looseObject({
  id: v.union([v.string(), v.number()]),
  color: v.string(),
  label: v.string(),
});

/** The platform's answer for a chart. */
export const ChartValueModel = v.looseObject({
  data: v.looseObject({
    data: v.nullish(ChartDataModel),
    totals: v.nullish(v.array(TotalModel)),
    legends: v.nullish(v.array(LegendModel)),
  }),
  /** The chart could not be calculated, for example because its application was deleted. */
  error: v.optional(v.boolean(), false),
});

export type ChartData = v.InferOutput<typeof ChartDataModel>;
export type ChartTotal = v.InferOutput<typeof TotalModel>;
export type ChartLegend = v.InferOutput<typeof LegendModel>;
