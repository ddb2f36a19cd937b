import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/AppButton';
import { AuthPage } from '../forms/AuthPage';
import { ConfirmationCodeField } from '../forms/ConfirmationCodeField';
import { FormError } from '../forms/FormError';
import { PageTitle } from '../forms/PageTitle';
import type { CheckMFAParams } from '../services/checkMFA';
import { onSuccess } from '../services/onSuccess';
import { RegistrationService } from '../services/RegistrationService';

const CODE_LENGTH = 6;

/** Asks for the code of an authenticator app, and goes on with the sign-in that led here. */
export function CheckMFA() {
  const { t } = useTranslation();
  const { callback, ...tokens } = useRoute().params as CheckMFAParams;
  const [code, setCode] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const isComplete = code.length === CODE_LENGTH;

  const submit = () =>
    withBusy(async () => {
      try {
        const reply = await RegistrationService.loginWithMFACode(code, tokens);
        await onSuccess(reply.tokens, IdentityPlatform.Cognito);
        await callback(reply.socialComplete);
      } catch {
        setHasFailed(true); // The client has reported it; the member may correct the code.
      }
    });

  return (
    <AuthPage>
      <PageTitle title={t('sign-up.check-mfa.title')}>{t('sign-up.check-mfa.description')}</PageTitle>
      <ConfirmationCodeField
        cellCount={CODE_LENGTH}
        label={t('sign-up.check-mfa.title')}
        value={code}
        onChangeText={(text) => {
          setHasFailed(false);
          setCode(text);
        }}
        onSubmit={isComplete ? submit : undefined}
      />
      <FormError text={hasFailed ? t('sign-up.check-code.invalid-error') : undefined} />
      <AppButton title={t('common.continue')} disabled={!isComplete} onPress={submit} />
    </AuthPage>
  );
}
