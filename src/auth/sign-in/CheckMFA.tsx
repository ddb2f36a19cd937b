import { useRoute } from '@react-navigation/native';
import { IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { CodePage } from '../forms/CodePage';
import type { CheckMFAParams } from '../services/checkMFA';
import { onSuccess } from '../services/onSuccess';
import { RegistrationService } from '../services/RegistrationService';

/** Asks for the code of an authenticator app, and continues the sign-in in progress. */
export function CheckMFA() {
  const { t } = useTranslation();
  const { callback, ...tokens } = useRoute().params as CheckMFAParams;
  return (
    <CodePage
      title={t('sign-up.check-mfa.title')}
      description={t('sign-up.check-mfa.description')}
      codeLength={6}
      onSubmit={async (code) => {
        const reply = await RegistrationService.loginWithMFACode(code, tokens);
        await onSuccess(reply.tokens, IdentityPlatform.Cognito);
        await callback(reply.socialComplete);
      }}
    />
  );
}
