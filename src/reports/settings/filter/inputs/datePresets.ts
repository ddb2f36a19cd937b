import { type DatePreset, getPresetLabel } from '@/fields/dates/datePresetLabels';
import { DateModes } from '@/model/fields/DateModes';
import type { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Comparisons } from '@/model/reports/Comparisons';
import type { DateConditionValue } from '@/model/reports/filterTree';

/** For "is" and "is not", which compare with a period. */
const periods: readonly DatePreset[] = [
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
const days: readonly DatePreset[] = [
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
const futurePresets: readonly DatePreset[] = [
  DateModes.tomorrow,
  DateModes.next_week,
  DateModes.next_month,
  DateModes.next_year,
  DateModes.next_number_of_days,
];

/** The condition value of a preset. */
function createPreset(mode: DatePreset): DateConditionValue {
  return { date_mode: mode, date_mode_value: null, label: getPresetLabel(mode) };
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
