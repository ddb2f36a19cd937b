import type { FieldStores } from '@/fields/FieldConfig';
import type { FieldModel } from '@/model/fields/FieldModel';

/** What the values of records are read with. */
export interface RecordContext {
  readonly applicationId: string;
  readonly structure: readonly FieldModel[];
  readonly stores: FieldStores;
}
