import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { keyboard } from '@/platform/keyboard';
import { secureStore } from '@/platform/secureStore';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/AppButton';
import { AuthPage } from '../forms/AuthPage';
import { ConfirmationCodeField } from '../forms/ConfirmationCodeField';
import { FormError } from '../forms/FormError';
import { PageTitle } from '../forms/PageTitle';
import { useStackNavigation } from '../forms/useStackNavigation';
import { RegistrationService, type SignUpState } from '../services/RegistrationService';
import { RegistrationPath } from '../services/registrationEndpoints';
import { tokenKey } from '../services/tokenKey';
import { Resend } from './Resend';
import { toSignUpAccount } from './signUpParams';

const CODE_LENGTH = 4;

/** Proves the e-mail address by the code that was sent to it. */
export function CheckCode() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { email } = useRoute().params as { email: string };
  const [code, setCode] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const isComplete = code.length === CODE_LENGTH;

  const submit = () =>
    withBusy(async () => {
      keyboard.dismiss();
      try {
        const body = { code, email: email.toLowerCase() };
        const state = await RegistrationService.post<SignUpState>(RegistrationPath.validateCode, body);
        await secureStore.setItem(tokenKey, state.token);
        setHasFailed(false);
        navigation.navigate(SignUpNavigationScreens.setupAccount, { account: toSignUpAccount(state) });
      } catch {
        setHasFailed(true); // The client has reported it; the person may correct the code.
      }
    });

  return (
    <AuthPage>
      <PageTitle title={t('sign-up.check-code.title')}>
        {`${t('sign-up.check-code.description')}\n${email}\n${t('sign-up.check-code.description-end').trim()}`}
      </PageTitle>
      <ConfirmationCodeField
        cellCount={CODE_LENGTH}
        label={t('sign-up.check-code.title')}
        value={code}
        onChangeText={(text) => {
          setHasFailed(false);
          setCode(text);
        }}
        onSubmit={isComplete ? submit : undefined}
      />
      <FormError text={hasFailed ? t('sign-up.check-code.invalid-error') : undefined} />
      <AppButton title={t('common.continue')} disabled={!isComplete} onPress={submit} />
      <Resend email={email} />
    </AuthPage>
  );
}
