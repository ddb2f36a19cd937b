import { getDateFormat } from '@/fields/dates/getDateFormat';
import { i18n } from '@/i18n/i18n';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';

/** Before the number of days in a default that is counted from the day when a record is created. */
export const NOW_PLUS = 'now+';

/** The text of a date field's default value. */
export function getDefaultValueTitle(
  value: string | null | undefined,
  locale: SelectedLocaleModel | undefined,
  displayFormat: string | null | undefined,
): string {
  if (!value) return i18n.t('field-types.date.defaults.placeholder');
  if (value === 'now') return i18n.t('field-types.date.defaults.picker.today');
  if (value.startsWith(NOW_PLUS)) {
    const count = Number(value.slice(NOW_PLUS.length)) || 0;
    return i18n.t('field-types.date.defaults.picker.today-plus', { count });
  }
  return getDateFormat(value, displayFormat, locale, false, true);
}
