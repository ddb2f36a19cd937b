import { TooltipErrorInfo } from '@/ui/feedback/TooltipErrorInfo';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { TargetControl } from './parts/TargetControl';

/** The result, rendered by the control of the formula's result type. */
export function FormulaFieldControl({ field, recordId, isSubItem }: FieldControlProps) {
  const { slug, label, params } = field;
  const result = params.target_field_structure;
  if (result) {
    const settings = { ...result.params, help_doc: params.help_doc ?? result.params.help_doc };
    return (
      <TargetControl
        // In a copied or renamed formula, the result may still have the slug and the name of the first one.
        field={{ ...result, slug, label, params: settings }}
        params={settings}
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
