import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { keyboard } from '@/platform/keyboard';
import { secureStore } from '@/platform/secureStore';
import { CodePage } from '../forms/CodePage';
import { RegistrationPath } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { tokenKey } from '../services/tokenKey';
import { forgetUnfinishedEntry, keepUnfinishedEntry } from '../services/unfinishedEntry';
import { Resend } from './Resend';
import { toSignUpAccount } from './signUpParams';

/** Verifies the e-mail address with the code sent to it. */
export function CheckCode() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { email } = useParams('SUCheckCode');

  useEffect(() => keepUnfinishedEntry({ signUpEmail: email }), [email]);

  const submit = async (code: string) => {
    keyboard.dismiss();
    const body = { code, email: email.toLowerCase() };
    const state = await RegistrationService.signUp(RegistrationPath.validateCode, body);
    await secureStore.setItem(tokenKey, state.token);
    forgetUnfinishedEntry();
    navigation.navigate(SignUpNavigationScreens.setupAccount, { account: toSignUpAccount(state) });
  };

  return (
    <CodePage
      title={t('sign-up.check-code.title')}
      description={`${t('sign-up.check-code.description')}\n${email}\n${t('sign-up.check-code.description-end').trim()}`}
      codeLength={4}
      onSubmit={submit}
    >
      <Resend email={email} />
    </CodePage>
  );
}
