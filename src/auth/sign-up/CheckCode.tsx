import { useEffect, useRef } from 'react';
import { isAnswerLost } from '@/api/recoveries';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { keyboard } from '@/platform/keyboard';
import { secureStore } from '@/platform/secureStore';
import { HCaptcha } from '@/ui/captcha/HCaptcha';
import { CodePage } from '../forms/CodePage';
import { RegistrationPath } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { tokenKey } from '../services/tokenKey';
import { forgetUnfinishedEntry, keepUnfinishedEntry } from '../services/unfinishedEntry';
import { Resend, useResendCode } from './Resend';
import { toSignUpAccount } from './signUpParams';

/** Verifies the e-mail address with the code sent to it. */
export function CheckCode() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { email } = useParams('SUCheckCode');

  const { captcha, resendCode } = useResendCode(email);
  /** One that was sent without an answer: it may be used up. */
  const lostCode = useRef<string>(undefined);

  useEffect(() => keepUnfinishedEntry({ signUpEmail: email }), [email]);

  const submit = async (code: string) => {
    keyboard.dismiss();
    const body = { code, email: email.toLowerCase() };
    const state = await RegistrationService.signUp(RegistrationPath.validateCode, body).catch(
      (error: unknown) => {
        if (isAnswerLost(error)) lostCode.current = code;
        else if (lostCode.current === code) return undefined;
        throw error;
      },
    );
    if (!state) {
      lostCode.current = undefined;
      return resendCode();
    }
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
      <Resend onPress={resendCode} />
      <HCaptcha HCaptchaImperativeRef={captcha} />
    </CodePage>
  );
}
