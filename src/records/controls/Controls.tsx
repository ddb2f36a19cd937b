import { memo } from 'react';
import type { FieldControlProps } from './FieldControlProps';
import { fieldControls } from './fieldControls';
import { NotSupportedField } from './NotSupportedField';
import { provideControls } from './parts/TargetControl';

/** The control of a field's type. It reads its value from the form around it. */
export const Controls = memo(function Controls(props: FieldControlProps) {
  const fieldType = props.field.field_type;
  // A platform that is newer than the app may send types that the app does not know.
  const Control = fieldControls[fieldType] ?? NotSupportedField;
  return <Control {...props} sentry-label={`Field:${fieldType}`} />;
});

provideControls(Controls);
