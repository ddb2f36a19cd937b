import { Config } from '@/fields/Config';
import { readDateValue } from '@/fields/dates/dateValues';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { memberOf, singleValue } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType, getValueField } from '@/model/fields/nestedFields';
import type { RecordModel } from '@/model/records/RecordModel';
import type { Stores } from '@/stores/stores';

const EMPTY = '—';

/** Only their texts for titles have last names, and the addresses of members who have no name yet. */
const typesWithNames: readonly FieldType[] = [FieldType.fullnamefield, FieldType.userfield];

/** Formats a field's value for the card of a linked record. */
export function getCardText(
  field: FieldModel,
  value: unknown,
  { application_id: applicationId }: RecordModel,
  stores: Stores,
): string {
  const config = Config(field.field_type);
  const shownType = defineTargetFieldType(field);
  // Durations are stored in seconds, and some times with a day. Titles write them as cells do.
  const isTime = traitsOf(shownType).isDuration || shownType === FieldType.timefield;
  if (isTime || typesWithNames.includes(shownType)) {
    return config.recordTitle(field, value, stores, applicationId) || EMPTY;
  }
  // Looked-up and calculated dates are written as dates too.
  const { field_type: type, params } = getValueField(field);
  if (!traitsOf(type).isDate) {
    const getText = config.getStringValue ?? config.getValue;
    return getText(field, EMPTY, value, stores, applicationId) || EMPTY;
  }
  const date = singleValue(value);
  // A range shows its last day.
  const day = readDateValue(memberOf(date, 'to_date') ?? date);
  if (!day) return EMPTY;
  const displayFormat = type === FieldType.daterangefield ? 'standard' : params?.display_format;
  const shown = serverToLocalDate(day.date, day.include_time);
  return getDateFormat(shown, displayFormat, stores.userPreferencesStore.selectedLocale);
}
