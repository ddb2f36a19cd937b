import { SignUpNavigationScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { checkMFA } from '../services/checkMFA';
import type { SignInResult } from '../services/onSuccess';
import { RegistrationPath } from '../services/registrationEndpoints';
import { type CompletionReply, RegistrationService, type SignUpState } from '../services/RegistrationService';
import { proposeWorkspace } from '../sign-in/enterOwnWorkspace';
import { OptionalAuth } from '../sign-in/OptionalAuth';
import { signInAttempt } from '../sign-in/signInAttempt';
import { toSignUpAccount } from './signUpParams';

/** Signs up with a provider: without a code or password. */
export function SocialSignUp() {
  const navigation = useStackNavigation();
  const { showAlert } = useShowAlert();

  async function goOn(reply?: CompletionReply) {
    if (!reply) throw new Error('The social complete is empty');
    const token = reply.signup_draft_token;
    if (!token) return proposeWorkspace();
    const state = await RegistrationService.post<SignUpState>(RegistrationPath.getSignUpState, { token });
    const params = { account: toSignUpAccount(state), isSocialSetup: true };
    return navigation.navigate(SignUpNavigationScreens.setupAccount, params);
  }

  const signUp = (result: SignInResult) =>
    signInAttempt(
      () => checkMFA(result, goOn),
      () => showAlert(),
    );

  return <OptionalAuth description="auth.sign-up-with" callback={signUp} />;
}
