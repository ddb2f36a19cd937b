import { useEffect } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { ChangeForm } from '@/ui/form-controls/ChangeForm';
import { StrengthComponent } from '@/ui/form-controls/StrengthComponent';
import { strengthTypeList } from '@/ui/form-controls/strengthTypeList';
import { PasswordField } from './PasswordField';

/** A new password and its repetition, with what it still lacks; must stand inside a form. */
export function PasswordPair() {
  const { control, getValues, trigger } = useFormContext();
  const newPassword: string = useWatch({ control, name: PasswordField.newPassword }) ?? '';

  // Whoever changes the password afterwards must see that the repetition no longer fits.
  useEffect(() => {
    if (getValues(PasswordField.confirmPassword)) void trigger(PasswordField.confirmPassword);
  }, [newPassword, getValues, trigger]);

  return (
    <>
      <ChangeForm />
      <StrengthComponent value={newPassword} strengthList={strengthTypeList} />
    </>
  );
}
