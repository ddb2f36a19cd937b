/*
 * Treats a duration as a number of seconds and derives its texts, sort key, group key and filter
 * result from that number. Missing values become 0 in getSeconds, and 0 in turn counts as empty
 * when filtering. Titles and the shown value need the user's language from the stores as well as
 * the field's two format settings; the search text needs neither.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getSetting } from '@/model/fields/missingSettings';
import { iconColor } from '../configParts';
import { getDurationHumanizeValue, getFormatTimeByDuration, humanizeDuration } from '../dates/durations';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { matchesNumber, toNumber } from '../numberComparisons';
import { joinTexts } from '../readValue';

const getSeconds = (value: unknown) => toNumber(value) || 0;

/**
 * Without a selected language there is no title, even when the duration is known.
 */
function getTitle({ params }: FieldModel, value: unknown, stores?: FieldStores) {
  const selectedLanguage = stores?.userPreferencesStore?.selectedLanguage;
  if (!selectedLanguage) return '';
  const display_format = getSetting('durationfield', params, 'display_format');
  const duration_format = getSetting('durationfield', params, 'duration_format');
  return (
    getDurationHumanizeValue(getSeconds(value), { display_format, duration_format, selectedLanguage }) ?? ''
  );
}

export const DurationFieldConfig: FieldConfig = {
  name: FieldType.durationfield,
  label: 'field-types.duration.label',
  icon: 'duration',
  params: { unique: false, required: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: true,
  width: 160,
  getIconColor: iconColor('durationfield'),

  // The fallback is chosen before the conversion to a string, because the text "0" would count as
  // present. So 90 gives "90" and 0 gives the fallback.
  getValue: (_field, fallback, value) => String(getSeconds(value) || fallback),
  sortValue: (_field, value) => getSeconds(value),
  // Rounding only decides whether the duration counts as empty: 0.4 rounds to 0 and gets the empty
  // key, while 90.5 keeps its fraction and gives "-90.5".
  groupValue: (value) => (Math.round(getSeconds(value)) ? `-${getSeconds(value)}` : ''),
  // The first argument can be a string instead of a field, and a string has no format settings to
  // build a title from.
  collapsedTitle: (field, value, stores) => (typeof field === 'string' ? '' : getTitle(field, value, stores)),
  filterPredicate({ comparison, value: wanted }, _field, value) {
    const seconds = getSeconds(value);
    return matchesNumber(comparison, seconds, toNumber(wanted), seconds === 0);
  },
  findValue: (_field, fallback, value) => getFormatTimeByDuration(getSeconds(value)) || fallback,
  shownValue({ params }, value, stores) {
    // humanizeDuration takes the language's value, whereas getTitle hands over the whole language
    // object.
    const language = stores?.userPreferencesStore?.selectedLanguage.value;
    if (!language) return '';
    const style = getSetting('durationfield', params, 'display_format');
    const units = getSetting('durationfield', params, 'duration_format');
    return humanizeDuration(getSeconds(value), style, units, language);
  },
  spotlightValue: (_field, conditionValue) => getFormatTimeByDuration(toNumber(conditionValue), true),
  recordTitle: (field, value, stores) => joinTexts(value, (item) => getTitle(field, item, stores)),
  // An empty or zero default becomes null, so the new record starts without a duration.
  recordTemplate: (field) => field.params?.default_value || null,
};
