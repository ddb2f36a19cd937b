import type { ComponentType } from 'react';
import type { FormControlProps } from './FormControlItem';
import { FormFieldType } from './FormFieldType';
import { TextFormControl } from './TextFormControl';

const controls: Partial<Record<FormFieldType, ComponentType<FormControlProps>>> = {
  [FormFieldType.textfield]: TextFormControl,
};

/** Draws the control of an item's type; must stand inside a form. Further props reach the control. */
export function FormControls<Props extends FormControlProps>(props: Props) {
  const Control = controls[props.item.type];
  return Control ? <Control {...props} /> : null;
}
