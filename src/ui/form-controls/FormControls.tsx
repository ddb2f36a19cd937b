import type { ComponentType } from 'react';
import type { FormControlProps } from './FormControlItem';
import { FormFieldType } from './FormFieldType';
import { PasswordFormControl } from './PasswordFormControl';
import { SelectedFormControl } from './SelectedFormControl';
import { TextFormControl } from './TextFormControl';

const controls: Partial<Record<FormFieldType, ComponentType<FormControlProps>>> = {
  [FormFieldType.textfield]: TextFormControl,
  [FormFieldType.selectedfield]: SelectedFormControl,
  [FormFieldType.passwordfield]: PasswordFormControl,
};

/** Draws the control of an item's type; must stand inside a form. Further props reach the control. */
export function FormControls<Props extends FormControlProps>(props: Props) {
  const Control = controls[props.item.type];
  return Control ? <Control {...props} /> : null;
}
