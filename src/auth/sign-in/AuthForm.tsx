import { FormProvider, useForm } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AppButton } from '@/ui/buttons/AppButton';
import { AuthField } from '../forms/AuthField';
import { InputControl } from '../forms/InputControl';
import { checkMFA } from '../services/checkMFA';
import { cognito } from '../services/cognito';
import { enterOwnWorkspace } from './enterOwnWorkspace';
import { signInAttempt, SignInRefusal } from './signInAttempt';
import { useTellSignInFailure } from './useTellSignInFailure';

const formFields = [
  { name: AuthField.email, placeholder: 'auth.email' },
  { name: AuthField.password, placeholder: 'auth.password' },
] as const;

/** The form for signing in with e-mail and password. */
export function AuthForm() {
  const { t } = useTranslation();
  const tellFailure = useTellSignInFailure();
  const form = useForm({
    defaultValues: { email: '', password: '' },
    mode: 'onBlur',
    shouldUnregister: true,
  });

  const submit = form.handleSubmit(({ email, password }) =>
    signInAttempt(async () => {
      const tokens = await cognito.loginWithPassword(email, password);
      if (!tokens) throw new SignInRefusal();
      await checkMFA(tokens, enterOwnWorkspace);
    }, tellFailure),
  );

  return (
    <FormProvider {...form}>
      {formFields.map(({ name, placeholder }) => (
        <InputControl key={name} name={name} placeholder={t(placeholder)} onSubmit={submit} />
      ))}
      <View style={{ marginTop: 16 }}>
        <AppButton title={t('auth.button-title')} onPress={submit} />
      </View>
    </FormProvider>
  );
}
