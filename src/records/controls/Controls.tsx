import { memo } from 'react';
import type { FieldControlProps } from './FieldControlProps';
import { fieldControls } from './fieldControls';
import { NotSupportedField } from './NotSupportedField';
import { provideControls } from './parts/TargetControl';

/** The control for a field's type. It gets its value from the form around it. */
export const Controls = memo(function Controls(props: FieldControlProps) {
  const fieldType = props.field.field_type;
  // A newer platform may send types that this version of the app does not know.
  const Control = fieldControls[fieldType] ?? NotSupportedField;
  return <Control {...props} sentry-label={`Field:${fieldType}`} />;
});

provideControls(Controls);
