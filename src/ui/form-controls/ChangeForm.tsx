import { useTranslation } from '@/i18n/useTranslation';
import type { FormControlItem } from './FormControlItem';
import { FormControls } from './FormControls';
import { FormFieldType } from './FormFieldType';

/** A new password and its confirmation; label and placeholder are translation keys. */
const formFields: FormControlItem[] = [
  {
    name: 'new_password',
    type: FormFieldType.passwordfield,
    label: 'user-password.form.new-password',
    placeholder: 'user-password.form.you-new-password',
    isEditInformation: true,
    params: {
      isSmallLabel: true,
      validation: {
        isMinLengthValue: 8,
        isMaxLengthValue: 30,
        isUpperLowerValid: true,
        isNumberOrSpecialValid: true,
      },
    },
  },
  {
    name: 'confirm_password',
    type: FormFieldType.passwordfield,
    label: 'user-password.form.repeat-password',
    placeholder: 'user-password.form.you-repeat-password',
    isEditInformation: true,
    params: { isSmallLabel: true, required: true, validation: { isMatchFieldName: 'new_password' } },
  },
];

interface Props {
  /** Called when Enter is pressed in the last field. */
  onSubmit?: () => void;
}

/** The fields of every form that sets a password. Must be rendered inside a form. */
export function ChangeForm({ onSubmit }: Props) {
  const { t } = useTranslation();
  return formFields.map((item) => (
    <FormControls
      key={item.name}
      item={{ ...item, label: t(item.label), placeholder: t(item.placeholder) }}
      onSubmitEditing={item === formFields.at(-1) ? onSubmit : undefined}
    />
  ));
}
