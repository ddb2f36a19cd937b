/*
 * Turns the stored "who and when" value of a record into the texts, sort key, group and filter
 * result of its field. readMoment takes the date out of the value and getMemberName the member,
 * and getText puts both into one translated sentence. Sorting, grouping and date conditions go by
 * the moment alone, while a "contains" filter looks at the member's name. Without a date, the
 * display methods give the fallback or an empty text.
 */
import { i18n } from '@/i18n/i18n';
import { getShownName } from '@/model/people/getShownName';
import { Comparisons } from '@/model/reports/Comparisons';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { isEmpty } from '@/utils/isEmpty';
import { defaultValue } from '../configParts';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { joinTexts, memberOf, singleValue, textMember } from '../readValue';
import { DateDisplayFormat } from './dateDisplayFormats';
import { matchesDateCondition } from './dateFilter';
import { conditionLabel } from './datePresetLabels';
import { dateSortKey, readDateValue } from './dateValues';
import { formatInProfileTimeZone } from './formatInProfileTimeZone';
import { getDateFormat } from './getDateFormat';
import { getDistance } from './getDistance';
import { getTime, utcStringIntoZonedDate } from './timeZone';

// The member and the date can also be addressed as parts: then the value is a string.

function readMoment(value: unknown) {
  const single = singleValue(value);
  // A string is the date itself; otherwise the date is in `on`. The time flag makes
  // matchesDateCondition convert the moment to the member's time zone before it compares days.
  return readDateValue({
    date: typeof single === 'string' ? single : memberOf(single, 'on'),
    include_time: true,
  });
}

function getMemberName(value: unknown, stores: FieldStores | undefined): string {
  const single = singleValue(value);
  // Here a string is a member's id, although readMoment reads one as a date, so the caller must
  // know which part it passes.
  const id = typeof single === 'string' ? single : textMember(single, 'by');
  const member = stores?.memberStore?.membersById.get(id);
  return getShownName(member);
}

function getText(value: unknown, stores: FieldStores | undefined) {
  const on = readMoment(value)?.date;
  // The empty text lets getStringValue use its fallback.
  if (!on || !stores?.memberStore) return '';
  const locale = stores.userPreferencesStore?.selectedLocale;
  return i18n.t('solutions.calendar-view.update-status', {
    $user: getMemberName(value, stores),
    $date: getDateFormat(on, DateDisplayFormat.standard, locale, true, true),
  });
}

/** Shared by the "created" and "last updated" fields. */
export const createdUpdatedConfig: Omit<FieldConfig, 'name' | 'label'> = {
  icon: '',
  hasDefaultTab: false,
  width: 220,
  getIconColor: () => '',

  getValue(field, fallback, value) {
    // A slug like `created.on` selects `on`; one without a dot selects `by`.
    const part = field.slug.split('.')[1] || 'by';
    return textMember(singleValue(value), part) || fallback;
  },
  getStringValue: (_field, fallback, value, stores) => getText(singleValue(value), stores) || fallback,
  sortValue: (_field, value) => dateSortKey(readMoment(value)),
  groupValue(value) {
    const on = readMoment(value)?.date;
    return on ? formatInProfileTimeZone(on, 'PPPP') : '';
  },
  filterPredicate({ comparison, value: wanted }, _field, value, stores) {
    // If the wanted text is empty, the condition goes on to matchesDateCondition, whose default
    // case lets every record pass.
    if (comparison === Comparisons.is_contains && !isEmpty(wanted)) {
      return includeEquivalent(getMemberName(value, stores), wanted);
    }
    return matchesDateCondition(comparison, readMoment(value), wanted);
  },
  findValue(field, fallback, value, stores) {
    const on = readMoment(value)?.date;
    if (!on) return fallback;
    // Missing params also lead here, as undefined is not "standard".
    if (field.params?.date_format !== 'standard') {
      return getDistance(getTime(on));
    }
    return getDateFormat(utcStringIntoZonedDate(on), 'PP', stores?.userPreferencesStore?.selectedLocale);
  },
  shownValue({ params }, value, stores) {
    const on = readMoment(value)?.date;
    // Unlike findValue, this gives a text only for the standard format with its time switched on.
    if (!on || params?.date_format !== 'standard' || !params.include_time) return '';
    const locale = stores?.userPreferencesStore?.selectedLocale;
    return getDateFormat(utcStringIntoZonedDate(on), 'PP', locale, true);
  },
  spotlightValue: conditionLabel,
  recordTitle: (_field, value, stores) => joinTexts(value, (item) => getText(item, stores)),
  recordTemplate: defaultValue,
};
