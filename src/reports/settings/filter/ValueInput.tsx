import type { FieldModel } from '@/model/fields/FieldModel';
import { getValueField } from '@/model/fields/nestedFields';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { checkFilterFieldValue } from '@/report-engine/filterConditions';
import { valueInputs } from './inputs/valueInputs';

type Props = {
  item: FilterConditionModel;
  field: FieldModel;
  /** Receives a changed copy of the condition. */
  onChange: (item: FilterConditionModel) => void;
};

/** The input for the value of a condition; renders nothing for comparisons that need no value. */
export function ValueInput({ item, field, onChange }: Props) {
  if (!checkFilterFieldValue(item)) return null;
  const target = getValueField(field);
  // Only a newer platform has types that the register does not know.
  const Input = valueInputs[target.field_type] ?? valueInputs.textfield;
  return (
    <Input
      field={target}
      comparison={item.comparison}
      value={item.value}
      onChange={(value) => onChange({ ...item, value })}
    />
  );
}
