import { isAxiosError } from 'axios';
import { useEffect, useState } from 'react';
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { Text, View } from 'react-native';
import { Trans } from '@/i18n/Trans';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { keyboard } from '@/platform/keyboard';
import { secureStore } from '@/platform/secureStore';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { HCaptcha, useHCaptchaImperativeRef } from '@/ui/captcha/HCaptcha';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { isValidEmail } from '@/utils/validators';
import { AuthField } from '../forms/AuthField';
import { AuthPage } from '../forms/AuthPage';
import { InputControl } from '../forms/InputControl';
import { PageTitle } from '../forms/PageTitle';
import { checkMFA } from '../services/checkMFA';
import { cognito } from '../services/cognito';
import { RegistrationPath } from '../services/registrationEndpoints';
import { CODE_WAS_SENT, RegistrationService, type SignUpState } from '../services/RegistrationService';
import { tokenKey } from '../services/tokenKey';
import { enterOwnWorkspace } from '../sign-in/enterOwnWorkspace';
import { signInAttempt, SignInRefusal } from '../sign-in/signInAttempt';
import { useTellSignInFailure } from '../sign-in/useTellSignInFailure';
import { toSignUpAccount } from './signUpParams';
import { SocialSignUp } from './SocialSignUp';

/**
 * The state of a sign-up whose e-mail address was verified but which was not finished; undefined for another
 * address.
 */
async function findUnfinishedSignUp(email: string): Promise<SignUpState | undefined> {
  const token = await secureStore.getItem(tokenKey);
  if (!token) return undefined;
  try {
    const state = await RegistrationService.signUp(RegistrationPath.getSignUpState, { token });
    return state.email.toLowerCase() === email.toLowerCase() ? state : undefined;
  } catch (error) {
    // Only a 4xx response means that the token has expired; a lost connection or a server error does not.
    const status = (isAxiosError(error) && error.response?.status) || 0;
    if (status >= 400 && status < 500) await secureStore.removeItem(tokenKey);
    return undefined;
  }
}

/** Starts a sign-up; for an address that already has an account, asks for the password instead. */
export function SignUp() {
  const { t } = useTranslation();
  const tellFailure = useTellFailure();
  const tellSignInFailure = useTellSignInFailure();
  const navigation = useStackNavigation();
  const captcha = useHCaptchaImperativeRef();
  const { registeredEmail } = useParams('SUHome');
  const [isEmailTaken, setIsEmailTaken] = useState(false);
  const existingAccountFound = isEmailTaken || registeredEmail !== undefined;
  const form = useForm({ defaultValues: { email: '', password: '' }, mode: 'onBlur' });

  useEffect(() => {
    if (registeredEmail) form.setValue('email', registeredEmail);
  }, [form, registeredEmail]);

  const email = useWatch({ control: form.control, name: 'email' });
  const canContinue = isValidEmail(email);

  async function start() {
    keyboard.dismiss();
    const unfinished = await findUnfinishedSignUp(email);
    if (unfinished) {
      const account = toSignUpAccount(unfinished);
      return navigation.navigate(SignUpNavigationScreens.setupAccount, { account });
    }
    const captchaToken = await captcha.current.getToken();
    const { status } = await RegistrationService.startSignUp(email.toLowerCase(), captchaToken);
    if (status !== CODE_WAS_SENT) return setIsEmailTaken(true);
    return navigation.navigate(SignUpNavigationScreens.checkCode, { email });
  }

  const submit = () => {
    if (!canContinue) return;
    if (!existingAccountFound) {
      void withBusy(() => start().catch(tellFailure));
      return;
    }
    void signInAttempt(async () => {
      const tokens = await cognito.loginWithPassword(email, form.getValues('password'));
      if (!tokens) throw new SignInRefusal();
      await checkMFA(tokens, enterOwnWorkspace);
    }, tellSignInFailure);
  };

  return (
    <FormProvider {...form}>
      <AuthPage isCentered>
        {existingAccountFound ? (
          <PageTitle title={t('sign-up.setup-account.account-find-title')}>
            <Trans
              text={t('sign-up.setup-account.account-find-description')}
              values={{ $email: email }}
              parent={<Text />}
              components={{ bold: <Text style={{ fontWeight: '600' }} /> }}
            />
          </PageTitle>
        ) : (
          <PageTitle title={t('sign-up.welcome-title')}>{t('sign-up.description')}</PageTitle>
        )}
        {existingAccountFound ? (
          <InputControl
            key={AuthField.password}
            name={AuthField.password}
            placeholder={t('sign-up.setup-account.password')}
            onSubmit={submit}
            autoFocus
          />
        ) : (
          <InputControl name={AuthField.email} placeholder={t('sign-up.placeholder')} onSubmit={submit} />
        )}
        <View style={{ marginTop: 16 }}>
          <AppButton title={t('common.continue')} disabled={!canContinue} onPress={submit} />
        </View>
        <HCaptcha HCaptchaImperativeRef={captcha} />
        <SocialSignUp />
      </AuthPage>
    </FormProvider>
  );
}
