import type { JsonObject, RecordData } from '../data/types.ts';
import { aggregate } from '../records/computedValues.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { measuredApplication, measuredRecords, numbersOf } from './measuredRecords.ts';

const periods: { [period: string]: number } = {
  daily: 1,
  weekly: 7,
  monthly: 30,
  quarterly: 91,
  annually: 365,
};
const DAY = 86_400_000;

/** The calculated number of a widget, and that of the previous period. */
export function widgetFigure(request: PlatformRequest, params: JsonObject) {
  const application = measuredApplication(request, params);
  if (!application) return { current_value: 0, previous_value: 0, invalid: true };
  const { date_field, period = '' } = (params.time_frame ?? {}) as { date_field?: string; period?: string };
  const name = String(params.function_type ?? 'count');
  const slug = String(params.field_slug ?? '');
  const records = measuredRecords(request, application, params.filter, [slug, date_field ?? '']);
  const figure = (items: RecordData[]) =>
    name === 'count' || !slug ? items.length : (aggregate(name, numbersOf(items, slug)) ?? 0);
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

function dateOf(value: unknown) {
  const { date, on, to_date, from_date } = (value ?? {}) as { [key: string]: unknown };
  const nested = (to_date ?? from_date) as { date?: string } | undefined;
  return Date.parse(String(date ?? on ?? nested?.date ?? ''));
}
