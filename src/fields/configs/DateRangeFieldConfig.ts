/*
 * Handles a value with a start and an end date. Nearly everything goes through readRange, which
 * unwraps the value before reading both ends; filtering unwraps it itself, because it may receive
 * one date in place of a range. The ends play different roles: the plain value is taken from the
 * end, the sort key from the start, and group keys and collapsed titles need both.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import { AllDateDisplayFormat } from '../dates/dateDisplayFormats';
import { matchesDateCondition } from '../dates/dateFilter';
import { conditionLabel } from '../dates/datePresetLabels';
import { mergeDateRange } from '../dates/dateRangeEditing';
import { getRangeTexts, readDateRange } from '../dates/dateRanges';
import { dateKey, dateSortKey, readDateValue } from '../dates/dateValues';
import { getUtcDate } from '../dates/timeZone';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { joinTexts, memberOf, singleValue, textMember } from '../readValue';

const readRange = (value: unknown) => readDateRange(singleValue(value));

function getText(field: FieldModel, value: unknown, stores: FieldStores | undefined, includeYear?: boolean) {
  const range = readRange(value);
  // One date is enough to produce text; only a range without either end is empty.
  if (!range.from_date && !range.to_date) return '';
  const displayFormat = field.params?.display_format;
  const locale = stores?.userPreferencesStore?.selectedLocale;
  return getRangeTexts(range, displayFormat, locale, includeYear).join('  →  ');
}

export const DateRangeFieldConfig: FieldConfig = {
  name: FieldType.daterangefield,
  label: 'field-types.date-range.title',
  icon: 'date',
  hasDefaultTab: true,
  width: 210,
  getIconColor: iconColor('daterangefield'),

  getValue(_field, fallback, value) {
    // A range that has only a start gives the fallback, since the end alone represents the range
    // here.
    const end = readRange(value).to_date;
    return end ? getUtcDate(end.date, end.include_time).toISOString() : fallback;
  },
  sortValue: (_field, value) => dateSortKey(readRange(value).from_date),
  groupValue(value, _field, locale) {
    const range = readRange(value);
    // Half-open ranges share the empty group with missing ones. The rest are keyed in the full
    // format, whatever display format the field has, so changing that setting does not alter the
    // groups.
    if (!range.from_date || !range.to_date) return '';
    return getRangeTexts(range, AllDateDisplayFormat.full, locale).join(' → ');
  },
  collapsedTitle(_field, value) {
    const { from_date, to_date } = readRange(value);
    // The two date keys are joined by a space, start first; if either end is missing the title is
    // empty.
    return from_date && to_date ? `${dateKey(from_date)} ${dateKey(to_date)}` : '';
  },
  filterPredicate(condition, _field, value) {
    const single = singleValue(value);
    // The direction names the end to test. For a range from 1 March to 5 March, "from_date" tests
    // 1 March, and a condition without a direction tests 5 March.
    const direction = textMember(memberOf(condition, 'extraData'), 'direction') || 'to_date';
    // When a condition is on one end of the range, the value is that date instead of the range.
    const tested = readDateValue(memberOf(single, direction)) ?? readDateValue(single);
    return matchesDateCondition(condition.comparison, tested, condition.value);
  },
  // includeYear is left undefined here, which leaves the choice to getRangeTexts, while
  // recordTitle asks for the year explicitly.
  findValue: (field, fallback, value, stores) => getText(field, value, stores) || fallback,
  spotlightValue: conditionLabel,
  recordTitle: (field, value, stores) => joinTexts(value, (item) => getText(field, item, stores, true)),
  mergeValue: mergeDateRange,
  recordTemplate: defaultValue,
};
