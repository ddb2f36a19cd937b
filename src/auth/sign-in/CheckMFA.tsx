import { useRef } from 'react';
import { IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { CodePage } from '../forms/CodePage';
import { onSuccess } from '../services/onSuccess';
import { type CompletionReply, RegistrationService } from '../services/RegistrationService';

/** Asks for the code of an authenticator app, and continues the sign-in in progress. */
export function CheckMFA() {
  const { t } = useTranslation();
  const { callback, ...tokens } = useParams('checkMFA');
  /** A code works once: when a later step has failed, only that one is repeated. */
  const completion = useRef<CompletionReply>(undefined);
  return (
    <CodePage
      title={t('sign-up.check-mfa.title')}
      description={t('sign-up.check-mfa.description')}
      codeLength={6}
      onSubmit={async (code) => {
        if (!completion.current) {
          const reply = await RegistrationService.loginWithMFACode(code, tokens);
          await onSuccess({ ...reply.tokens, clientId: tokens.clientId }, IdentityPlatform.Cognito);
          completion.current = reply.socialComplete;
        }
        await callback(completion.current);
      }}
    />
  );
}
