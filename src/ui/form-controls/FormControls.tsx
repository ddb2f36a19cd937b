/*
 * Chooses the component for a form item by looking up its type in a table, and hands it the props
 * unchanged. The controls find the form through context, so nothing about the form is passed here.
 */
import type { ComponentType } from 'react';
import { AddressFormControl } from './AddressFormControl';
import { DateFormControl } from './DateFormControl';
import { FileFormControl } from './FileFormControl';
import type { FormControlProps } from './FormControlItem';
import { FormFieldType } from './FormFieldType';
import { MapFormControl } from './MapFormControl';
import { PasswordFormControl } from './PasswordFormControl';
import { PhoneFormControl } from './PhoneFormControl';
import { SelectedFormControl } from './SelectedFormControl';
import { SocialFormControl } from './SocialFormControl';
import { TagFormControl } from './TagFormControl';
import { TextFormControl } from './TextFormControl';

/**
 * The Record type makes a missing entry a compile error, so a new FormFieldType needs its control
 * here.
 */
const controls: Record<FormFieldType, ComponentType<FormControlProps>> = {
  [FormFieldType.textfield]: TextFormControl,
  [FormFieldType.phonefield]: PhoneFormControl,
  [FormFieldType.addressfield]: AddressFormControl,
  [FormFieldType.selectedfield]: SelectedFormControl,
  [FormFieldType.socialfield]: SocialFormControl,
  [FormFieldType.datefield]: DateFormControl,
  [FormFieldType.tagfield]: TagFormControl,
  [FormFieldType.filefield]: FileFormControl,
  [FormFieldType.mapfield]: MapFormControl,
  [FormFieldType.passwordfield]: PasswordFormControl,
};

/** Renders the control for an item's type, with all other props passed on. Must be rendered inside a form. */
export function FormControls<Props extends FormControlProps>(props: Props) {
  // The cast adds undefined, so that an item whose type is not in the table at run time renders
  // nothing instead of failing. Props is generic to let extras through, such as the
  // onSubmitEditing that ChangeForm passes for a password field.
  const Control = controls[props.item.type] as ComponentType<FormControlProps> | undefined;
  return Control ? <Control {...props} /> : null;
}
