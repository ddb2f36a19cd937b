/*
 * Reads a stored date and turns it into an ISO string, a localized text, a sort key or a filter
 * result. Values pass through readDateValue first, and the date helpers then work on what it
 * returns. Display texts follow the field's display format and the user's locale, and the caller
 * decides whether the year is included.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { iconColor } from '../configParts';
import { matchesDateCondition } from '../dates/dateFilter';
import { conditionLabel } from '../dates/datePresetLabels';
import { dateKey, dateSortKey, getDefaultDay, readDateValue } from '../dates/dateValues';
import { getFormattedDate } from '../dates/getDateFormat';
import { getUtcDate } from '../dates/timeZone';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { joinTexts } from '../readValue';

/**
 * Without stores the locale is undefined, and it is then up to getFormattedDate to choose one.
 */
function getText(field: FieldModel, value: unknown, stores: FieldStores | undefined, isIncludeYear: boolean) {
  return getFormattedDate({
    dateValue: readDateValue(value),
    displayFormat: field.params?.display_format,
    locale: stores?.userPreferencesStore?.selectedLocale,
    isIncludeYear,
  });
}

export const DateFieldConfig: FieldConfig = {
  name: FieldType.datefield,
  label: 'field-types.date.title',
  icon: 'date',
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('datefield'),

  getValue(_field, fallback, value) {
    const dateValue = readDateValue(value);
    // The include_time flag goes along with the date, because the conversion to UTC depends on
    // whether a time was set.
    return dateValue ? getUtcDate(dateValue.date, dateValue.include_time).toISOString() : fallback;
  },
  sortValue: (_field, value) => dateSortKey(readDateValue(value)),
  // The locale arrives as an argument here, not through the stores, so getText cannot be reused.
  groupValue: (value, field, locale) =>
    getFormattedDate({
      dateValue: readDateValue(value),
      displayFormat: field.params?.display_format,
      locale,
      isIncludeYear: true,
    }),
  collapsedTitle: (_field, value) => dateKey(readDateValue(value)),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesDateCondition(comparison, readDateValue(value), wanted),
  // The search text asks for no year, whereas the shown value and record titles ask for one.
  findValue: (field, fallback, value, stores) => getText(field, value, stores, false) || fallback,
  shownValue: (field, value, stores) => getText(field, value, stores, true),
  spotlightValue: conditionLabel,
  recordTitle: (field, value, stores) => joinTexts(value, (item) => getText(field, item, stores, true)),
  // The default day is worked out on each call, when a new record is prepared, and starts without
  // a time.
  recordTemplate: (field) => ({ date: getDefaultDay(field.params?.default_value), include_time: false }),
};
