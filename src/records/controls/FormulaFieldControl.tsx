import { TooltipErrorInfo } from '@/ui/feedback/TooltipErrorInfo';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { TargetControl } from './parts/TargetControl';

/** The result, rendered by the control of the formula's result type. */
export function FormulaFieldControl({ field, recordId, isSubItem }: FieldControlProps) {
  const result = field.params.target_field_structure;
  if (result) {
    return (
      <TargetControl
        field={result}
        params={result.params}
        recordId={recordId}
        isSubItem={isSubItem}
        editable={false}
      />
    );
  }
  return (
    <FieldWrapper field={field}>
      <TooltipErrorInfo shouldShowToolTip tooltipText="field-types.formula.invalid-formula-message" />
    </FieldWrapper>
  );
}
