import { type ComponentProps, useEffect } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { ChangeForm } from '@/ui/form-controls/ChangeForm';
import { StrengthComponent } from '@/ui/form-controls/StrengthComponent';
import { strengthTypeList } from '@/ui/form-controls/strengthTypeList';
import { PasswordField } from './PasswordField';

/**
 * A new password and its confirmation, with the requirements that are not met yet. Must be rendered inside a
 * form.
 */
export function PasswordPair({ onSubmit }: ComponentProps<typeof ChangeForm>) {
  const { control, getValues, trigger } = useFormContext();
  const newPassword: string = useWatch({ control, name: PasswordField.newPassword }) ?? '';

  // Validate the confirmation again when the password is changed after it.
  useEffect(() => {
    if (getValues(PasswordField.confirmPassword)) void trigger(PasswordField.confirmPassword);
  }, [newPassword, getValues, trigger]);

  return (
    <>
      <ChangeForm onSubmit={onSubmit} />
      <StrengthComponent value={newPassword} strengthList={strengthTypeList} />
    </>
  );
}
