import { Config } from '@/fields/Config';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { getTime } from '@/fields/dates/timeZone';
import type { Moment } from '@/fields/dates/WallClock';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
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
  if (config.getStringValue) {
    return config.getStringValue(field, EMPTY, value, stores, applicationId) || EMPTY;
  }
  const text = config.getValue(field, EMPTY, value, stores);
  if (!traitsOf(field.field_type).isDate || Number.isNaN(getTime(text))) return text || EMPTY;
  const displayFormat =
    field.field_type === FieldType.daterangefield ? 'standard' : field.params.display_format;
  return getDateFormat(text as Moment, displayFormat, stores.userPreferencesStore.selectedLocale);
}
