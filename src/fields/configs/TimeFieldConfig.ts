/*
 * Handles times of day, which getMinutesOfDay turns into minutes for sorting, grouping and
 * filtering. NaN means that there is no readable time and becomes an empty text, an empty group
 * key or undefined. Texts for the search, titles and conditions follow the 12- or 24-hour clock of
 * the member's locale, while getValue gives the stored text.
 */
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { isEmpty } from '@/utils/isEmpty';
import { defaultValue, iconColor } from '../configParts';
import { isTwelveHours } from '../dates/getDateFormat';
import { formatTime, getMinutesOfDay } from '../dates/timeOfDay';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesNumber } from '../numberComparisons';
import { joinTexts, plainText, singleValue } from '../readValue';

const is12hFormat = (stores?: FieldStores) => isTwelveHours(stores?.userPreferencesStore?.selectedLocale);

function getText(value: unknown, stores?: FieldStores) {
  return Number.isNaN(getMinutesOfDay(value)) ? '' : formatTime(value, is12hFormat(stores));
}

export const TimeFieldConfig: FieldConfig = {
  name: FieldType.timefield,
  label: 'field-types.time.label',
  icon: 'time',
  params: { unique: false, required: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('timefield'),

  getValue: (_field, fallback, value) => plainText(singleValue(value)) || fallback,
  sortValue(_field, value) {
    const minutes = getMinutesOfDay(value);
    // The day is arbitrary but must be the same for all records, so that only the time decides: 90
    // minutes become 01:30 UTC. With UTC, no change to summer time can shift the result.
    return Number.isNaN(minutes) ? undefined : new Date(Date.UTC(2000, 0, 1, 0, minutes));
  },
  // Some times are stored with their day.
  groupValue(value) {
    const minutes = getMinutesOfDay(value);
    // 09:30 is minute 570 and gives "-570". Midnight gives "-0" and so stays apart from records
    // without a time.
    return Number.isNaN(minutes) ? '' : `-${minutes}`;
  },
  collapsedTitle: (_field, value, stores) => getText(singleValue(value), stores) || undefined,
  filterPredicate({ comparison, value: wanted }, _field, value) {
    const isValueEmpty = isEmpty(singleValue(value));
    const needsTime = comparison !== Comparisons.is_empty && comparison !== Comparisons.is_not_empty;
    // While no time has been entered, a comparison that needs one lets each record through.
    if (needsTime && isEmpty(wanted)) return true;
    // Emptiness is judged by the stored value: an unreadable text has NaN minutes but does not
    // count as empty.
    return matchesNumber(comparison, getMinutesOfDay(value), getMinutesOfDay(wanted), isValueEmpty);
  },
  findValue: (_field, fallback, value, stores) => getText(singleValue(value), stores) || fallback,
  // Without stores the member's locale is unknown, so there is no text either.
  spotlightValue: (_field, conditionValue, stores) =>
    isEmpty(conditionValue) || !stores ? '' : getText(conditionValue, stores),
  recordTitle: (_field, value, stores) => joinTexts(value, (item) => getText(item, stores)),
  recordTemplate: defaultValue,
};
