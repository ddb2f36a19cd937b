import { SignUpNavigationScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { checkMFA } from '../services/checkMFA';
import type { SignInResult } from '../services/onSuccess';
import type { CompletionReply } from '../services/RegistrationService';
import { enterOwnWorkspace } from '../sign-in/enterOwnWorkspace';
import { OptionalAuth } from '../sign-in/OptionalAuth';
import { signInAttempt } from '../sign-in/signInAttempt';
import { useTellProviderFailure } from '../sign-in/useTellProviderFailure';
import { takeUpProviderSignUp } from './providerSignUp';

/** Signs up with a provider: without a code or password. */
export function SocialSignUp() {
  const navigation = useStackNavigation();
  const tellFailure = useTellProviderFailure();

  async function goOn(reply?: CompletionReply) {
    if (!reply) throw new Error('The social complete is empty');
    const token = reply.signup_draft_token;
    if (!token) return enterOwnWorkspace();
    return navigation.navigate(SignUpNavigationScreens.setupAccount, await takeUpProviderSignUp(token));
  }

  const signUp = (result: SignInResult) => signInAttempt(() => checkMFA(result, goOn), tellFailure);

  return <OptionalAuth description="auth.sign-up-with" callback={signUp} />;
}
