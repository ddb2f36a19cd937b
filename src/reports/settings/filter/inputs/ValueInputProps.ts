import type { FieldModel } from '@/model/fields/FieldModel';
import type { Comparisons } from '@/model/reports/Comparisons';

export interface ValueInputProps {
  /** The condition's field; for a lookup or formula field, the target field whose values it shows. */
  field: FieldModel;
  comparison: Comparisons;
  /** The condition's value as it is stored: another member or an older version may have written any type. */
  value: unknown;
  /** Receives each new value. Inputs never change the given value in place: it may belong to the stored report. */
  onChange: (value: unknown) => void;
}
