import type { FieldStores } from '@/fields/FieldConfig';
import type { FieldModel } from '@/model/fields/FieldModel';

/** What is needed, besides the records, to read their values. */
export interface RecordContext {
  readonly applicationId: string;
  readonly structure: readonly FieldModel[];
  readonly stores: FieldStores;
}
