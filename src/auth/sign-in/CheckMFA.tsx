import { IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { CodePage } from '../forms/CodePage';
import { onSuccess } from '../services/onSuccess';
import { RegistrationService } from '../services/RegistrationService';

/** Asks for the code of an authenticator app, and continues the sign-in in progress. */
export function CheckMFA() {
  const { t } = useTranslation();
  const { callback, ...tokens } = useParams('checkMFA');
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
