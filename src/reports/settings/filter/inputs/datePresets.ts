import { i18n } from '@/i18n/i18n';
import { DateModes } from '@/model/fields/DateModes';
import type { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Comparisons } from '@/model/reports/Comparisons';
import type { DateConditionValue } from '@/model/reports/filterTree';

/** The translation key of each preset, under "date-type". */
const labels = {
  today: 'today',
  tomorrow: 'tomorrow',
  yesterday: 'yesterday',
  past_week: 'past-week',
  past_month: 'past-month',
  past_year: 'past-year',
  next_week: 'next-week',
  next_month: 'next-month',
  next_year: 'next-year',
  next_number_of_days: 'next-number',
  past_number_of_days: 'past-number',
  date_range: 'exact-range',
  one_week_ago: 'week-ago',
  one_week_from_now: 'week-from-now',
  one_month_ago: 'month-ago',
  one_month_from_now: 'month-from-now',
  one_year_ago: 'year-ago',
  one_year_from_now: 'year-from-now',
  exact_date: 'exact',
} as const;

type Preset = keyof typeof labels;

/** For "is" and "is not", which compare with a period. */
const periods: readonly Preset[] = [
  DateModes.today,
  DateModes.tomorrow,
  DateModes.yesterday,
  DateModes.past_week,
  DateModes.past_month,
  DateModes.past_year,
  DateModes.next_week,
  DateModes.next_month,
  DateModes.next_year,
  DateModes.next_number_of_days,
  DateModes.past_number_of_days,
  DateModes.date_range,
];

/** For the other comparisons, such as "is before", which compare with a day. */
const days: readonly Preset[] = [
  DateModes.today,
  DateModes.tomorrow,
  DateModes.yesterday,
  DateModes.one_week_ago,
  DateModes.one_week_from_now,
  DateModes.one_month_ago,
  DateModes.one_month_from_now,
  DateModes.one_year_ago,
  DateModes.one_year_from_now,
  DateModes.exact_date,
];

/** No record was created or updated in the future. */
const futurePresets: readonly Preset[] = [
  DateModes.tomorrow,
  DateModes.next_week,
  DateModes.next_month,
  DateModes.next_year,
  DateModes.next_number_of_days,
];

/** The condition value of a preset. The label keeps the language in which the preset was chosen. */
function createPreset(mode: Preset): DateConditionValue {
  return { date_mode: mode, date_mode_value: null, label: i18n.t(`date-type.${labels[mode]}`) };
}

export function createInitialValue(): DateConditionValue {
  return createPreset(DateModes.today);
}

/** The presets that can be chosen for a comparison. */
export function getPresets(comparison: Comparisons, type: FieldType): DateConditionValue[] {
  const isPeriod = comparison === Comparisons.is || comparison === Comparisons.is_not;
  return (isPeriod ? periods : days)
    .filter((mode) => !(traitsOf(type).isAudit && futurePresets.includes(mode)))
    .map(createPreset);
}
