import { Config } from '@/fields/Config';
import { readDateValue } from '@/fields/dates/dateValues';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { memberOf } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import type { RecordModel } from '@/model/records/RecordModel';
import type { Stores } from '@/stores/stores';

const EMPTY = '—';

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
  if (traitsOf(shownType).isDuration || shownType === FieldType.timefield) {
    return config.recordTitle(field, value, stores, applicationId) || EMPTY;
  }
  if (config.getStringValue) {
    return config.getStringValue(field, EMPTY, value, stores, applicationId) || EMPTY;
  }
  if (!traitsOf(field.field_type).isDate) return config.getValue(field, EMPTY, value, stores) || EMPTY;
  // A range shows its last day.
  const day = readDateValue(memberOf(value, 'to_date') ?? value);
  if (!day) return EMPTY;
  const displayFormat =
    field.field_type === FieldType.daterangefield ? 'standard' : field.params.display_format;
  const shown = serverToLocalDate(day.date, day.include_time);
  return getDateFormat(shown, displayFormat, stores.userPreferencesStore.selectedLocale);
}
