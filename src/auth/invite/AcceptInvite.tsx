/*
 * Signs an invited person in to an existing account, by password or through a provider, and joins
 * them to the workspace. Both ways have the same shape: they obtain tokens or a provider's result,
 * build an accept step with acceptance.once, and hand it to checkMFA together with enter. The
 * accept step is not called directly here.
 */
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { tell } from '@/ui/feedback/tell';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { Illustration } from '@/ui/icons/illustrations';
import { AuthField } from '../forms/AuthField';
import { AuthPage } from '../forms/AuthPage';
import { InputControl } from '../forms/InputControl';
import { PageTitle } from '../forms/PageTitle';
import { checkMFA } from '../services/checkMFA';
import { cognito } from '../services/cognito';
import { RegistrationService } from '../services/RegistrationService';
import { OptionalAuth } from '../sign-in/OptionalAuth';
import { SignInRefusal } from '../sign-in/signInAttempt';
import { useTellSignInFailure } from '../sign-in/useTellSignInFailure';
import { acceptanceOf, InvitationGoneError } from './acceptance';
import { acceptWithProvider, completeWithProvider } from './acceptWithProvider';
import { enterWorkspace } from './enterWorkspace';
import { InvitationText } from './InvitationText';
import { leaveInvitation } from './leaveInvitation';
import { tellInvitationGone } from './tellInvitationGone';
import { useJoinWithProvider } from './useJoinWithProvider';

/** An invited person with an existing account signs in and joins the workspace. */
export function AcceptInvite() {
  const { t } = useTranslation();
  const params = useParams('INInviteAccept');
  const { invite, token } = params;
  useBackPress(leaveInvitation);
  const form = useForm({ defaultValues: { password: '' }, mode: 'onBlur' });
  // Watching re-renders the page as the password is typed, which enables the button at the first
  // character and gives join the current text. The name has to be the one that InputControl
  // registers, or the button would stay disabled.
  const password = useWatch({ control: form.control, name: 'password' });

  const acceptance = acceptanceOf(token);
  const enter = () => enterWorkspace(params);

  const tellFailure = useTellSignInFailure(() => tell(t('auth.invalid-password'), '', { cancelable: true }));

  const join = form.handleSubmit(() =>
    withBusy(async () => {
      try {
        // The address comes from the invitation and cannot be edited on this page, so the login is
        // tied to the invited account.
        const tokens = await cognito.loginWithPassword(invite.email, password);
        // A login without tokens counts as a refusal. Throwing leads to the catch block below, so
        // neither the accept step nor checkMFA is reached.
        if (!tokens) throw new SignInRefusal();
        // The requests are wrapped in functions so that nothing is sent while the step is being
        // built. The complete function closes over the tokens of this login, so each submission
        // needs a step of its own.
        const accept = acceptance.once(() => RegistrationService.AcceptInvitePassword(password, token), {
          complete: () => RegistrationService.social(tokens),
        });
        // Awaited inside the try block, so that a rejection while checking, accepting or entering
        // is told by the same catch as a failed login.
        await checkMFA(tokens, enter, accept);
      } catch (error) {
        // No tokens were stored: a member already signed in on this device stays signed in.
        if (error instanceof InvitationGoneError) tellInvitationGone();
        else tellFailure(error);
      }
    }),
  );

  // The provider's result takes the place of the password tokens. Errors are not caught in this
  // callback: they reject its promise and reach useJoinWithProvider.
  const joinWithProvider = useJoinWithProvider(async (result) => {
    const accept = acceptance.once(() => acceptWithProvider(token, result), {
      complete: () => completeWithProvider(result),
    });
    await checkMFA(result, enter, accept);
  });

  return (
    <FormProvider {...form}>
      <AuthPage isCentered>
        <View style={{ alignItems: 'center' }}>
          <Illustration sign="people" />
        </View>
        <PageTitle title={t('sign-up.accept-invite.title')}>
          <InvitationText invite={invite} />
          {`\n\n${t('auth.email')}: ${invite.email}`}
        </PageTitle>
        <InputControl name={AuthField.password} placeholder={t('auth.password')} onSubmit={join} />
        <View style={{ marginTop: 16 }}>
          <AppButton title={t('sign-up.accept-invite.join-button')} disabled={!password} onPress={join} />
        </View>
        <OptionalAuth callback={joinWithProvider} />
      </AuthPage>
    </FormProvider>
  );
}
