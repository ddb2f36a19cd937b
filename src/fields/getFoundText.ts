import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FieldConfig, FieldStores } from './FieldConfig';

/** All that the report's search finds a value by. */
export function getFoundText(
  { findValue, shownValue }: FieldConfig,
  field: FieldModel,
  value: unknown,
  stores: FieldStores | undefined,
  applicationId: string | undefined,
  relatedRecords?: readonly RecordModel[],
): string {
  const text = findValue(field, '', value, stores, relatedRecords, applicationId);
  // Nobody types this separator: no search finds the end of the one with the beginning of the other.
  return shownValue ? `${text}\0${shownValue(field, value, stores, applicationId)}` : text;
}
