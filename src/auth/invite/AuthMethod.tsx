/*
 * Lets an invited person set a new password or use a provider, and then joins them to the
 * workspace. With a password the invitation is accepted first and the sign-in follows; with a
 * provider, its result accepts the invitation and no separate sign-in is made here. Both ways end
 * in enter, which replaces the data of a former member before it opens the workspace.
 */
import { useEffect } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { View } from 'react-native';
import { AccountEntries } from '@/api/api';
import { useTranslation } from '@/i18n/useTranslation';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { adoptRegion } from '../entry/userProfile';
import { AuthPage } from '../forms/AuthPage';
import { PasswordField } from '../forms/PasswordField';
import { PasswordPair } from '../forms/PasswordPair';
import { forgetMember } from '../services/forgetMember';
import { RegistrationService } from '../services/RegistrationService';
import { signInWithNewPassword } from '../services/signInWithNewPassword';
import { OptionalAuth } from '../sign-in/OptionalAuth';
import { acceptanceOf, InvitationGoneError } from './acceptance';
import { acceptWithProvider, completeWithProvider } from './acceptWithProvider';
import { enterWorkspace } from './enterWorkspace';
import { tellInvitationGone } from './tellInvitationGone';
import { useJoinWithProvider } from './useJoinWithProvider';

/** An invited person without an account chooses a password or a provider, and joins the workspace. */
export function AuthMethod() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { showAlert } = useShowAlert();
  const tellFailure = useTellFailure();
  const params = useParams('INAuthMethod');
  const { invite, token } = params;
  // Validates on each change as well as on blur, so errors follow the typing.
  const form = useForm<Record<string, string>>({ mode: 'all' });
  const acceptance = acceptanceOf(token);
  const enter = async () => {
    // Somebody else may have been signed in on this device. Below, the profile of the new member replaces theirs.
    await forgetMember();
    // Written after forgetMember has finished, so that its clean-up cannot remove the new slug.
    // Each step is awaited: when one rejects, the later ones do not run and the workspace is not
    // opened.
    await keyValueStore.setItem(AccountEntries.account, invite.account.slug);
    await adoptRegion();
    await enterWorkspace(params);
  };

  // Validates the new password once the page is mounted; the form's mode alone would wait for the
  // first change or blur.
  useEffect(() => {
    void form.trigger(PasswordField.newPassword);
  }, [form]);

  const join = form.handleSubmit((values) =>
    withBusy(async () => {
      const password = values[PasswordField.newPassword] ?? '';
      try {
        const accept = () => RegistrationService.AcceptInvitePassword(password, token);
        // When once returns no function, the optional call sends nothing and the flow goes
        // straight on to the sign-in.
        await acceptance.once(accept, { password })?.();
        // The stored acceptance.password is read only after the accept step has ended, so it
        // reflects what that step left there. The await after return matters: without it, a
        // rejection of enter would bypass the catch block below.
        if (await signInWithNewPassword(invite.email, password, acceptance.password)) return await enter();
        // A sign-in that yields nothing has two outcomes. While it is uncertain whether the
        // acceptance went through, the invitation is treated as gone; otherwise the flow falls
        // through to the sign-in screen.
        if (acceptance.isUncertain) throw new InvitationGoneError();
        // The account was created: continue on the sign-in screen.
        showAlert();
        return openAboveStart(GeneralScreen.auth);
      } catch (error) {
        // An invitation that is gone is an expected result, so it is told without being reported.
        // Other errors are reported and shown, and the message does not wait for the report.
        if (error instanceof InvitationGoneError) return tellInvitationGone();
        void ErrorReportingService.captureException(error);
        return tellFailure(error);
      }
    }),
  );

  const joinWithProvider = useJoinWithProvider(async (result) => {
    const complete = () => completeWithProvider(result);
    // Reaching enter requires that this step did not reject. A failure therefore leaves the former
    // member's data untouched and passes to useJoinWithProvider.
    await acceptance.once(() => acceptWithProvider(token, result), { complete })?.();
    await enter();
  });

  return (
    <FormProvider {...form}>
      <AuthPage>
        <MediumFont style={styles.text}>{t('sign-up.invite.auth-method-description')}</MediumFont>
        <PasswordPair onSubmit={join} />
        <View style={styles.button}>
          <AppButton title={t('common.join')} disabled={!form.formState.isValid} onPress={join} />
        </View>
        <OptionalAuth callback={joinWithProvider} />
      </AuthPage>
    </FormProvider>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  text: { marginTop: 24, textAlign: 'center', color: colors.texts.mediumGray },
  button: { marginTop: 24 },
}));
