import { i18n } from '@/i18n/i18n';
import type { DateModes } from '@/model/fields/DateModes';
import { plainText, textMember } from '../readValue';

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
} satisfies { [mode in DateModes]?: string };

/** The periods and days that a date condition can be compared with. */
export type DatePreset = keyof typeof labels;

export const getPresetLabel = (mode: DatePreset): string => i18n.t(`date-type.${labels[mode]}`);

/**
 * The period of a stored date condition. Its own label has the language of the member who has chosen it. A text is part
 * of the name of who created or updated the record.
 */
export function conditionLabel(_field: unknown, conditionValue: unknown): string {
  const mode = textMember(conditionValue, 'date_mode');
  return Object.hasOwn(labels, mode)
    ? getPresetLabel(mode as DatePreset)
    : textMember(conditionValue, 'label') || plainText(conditionValue);
}
