/*
 * Sets a new password in two situations: with the token of a reset link, or without one when a
 * workspace demands a change. Submit and skip each go through a sender from createSendOnce, whose
 * findDone asks the service whether an attempt without an answer has worked. After a change the
 * success screen opens, and its button runs goOn, which enters the workspace or opens the sign-in
 * screen. A skip runs goOn directly, while cancel picks a screen by what else the member can open.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { View } from 'react-native';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { isServiceFailure } from '@/api/isServiceFailure';
import { createSendOnce, type OnceRequest } from '@/api/sendOnce';
import { useTranslation } from '@/i18n/useTranslation';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen, PasswordResetScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { backButton } from '@/platform/backButton';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { handleAccountNavigation } from '../entry/accountEntry';
import { AuthPage } from '../forms/AuthPage';
import { HeaderButton } from '../forms/HeaderButton';
import { LoginButton } from '../forms/LoginButton';
import { PasswordField } from '../forms/PasswordField';
import { PasswordPair } from '../forms/PasswordPair';
import { PasswordService } from '../services/PasswordService';
import { forgetUnfinishedEntry } from '../services/unfinishedEntry';
import type { ResetPasswordParams } from './passwordParams';

/**
 * A link works once. It was valid when the screen opened, so an attempt without an answer has used it.
 *
 * @param tellFailure the check itself shows no alert
 */
async function isLinkUsed(token: string, tellFailure?: (error: unknown) => void): Promise<true | undefined> {
  try {
    await PasswordService.checkRestoreToken(token);
    return undefined;
  } catch (error) {
    // An error can mean two things here. A service failure says nothing about the link, so it is
    // thrown on and the attempt stays undecided; any other error is taken as a refusal of the
    // token, which means that the link has been used.
    if (!isServiceFailure(error)) return true;
    tellFailure?.(error);
    throw error;
  }
}

/** Whether the workspace no longer asks for another password. */
async function isSettled(workspace: string): Promise<true | undefined> {
  const { should_change_password } = await PasswordService.shouldResetPassword(workspace);
  // Only an explicit false counts as settled and gives true. For true or a missing value the
  // comparison is false, and || turns that into undefined, the value that findDone returns for an
  // attempt that has not worked.
  return should_change_password === false || undefined;
}

/** Sets a new password, from a reset link or because the current one has expired. */
export const ResetPassword = observer(function ResetPassword() {
  const { t } = useTranslation();
  const { accents } = useTheme().currentTheme;
  const { accountStore } = useStores();
  const navigation = useStackNavigation();
  const tellFailure = useTellFailure();
  const params = useParams('resetPassword');
  const { token, isAuthorized, account_slug: workspace, urlParams, should_change_password } = params;
  const form = useForm<Record<string, string>>({ mode: 'all', shouldUnregister: true });
  const { isValid } = form.formState;
  // Each action has its own sender, kept for as long as the screen is mounted, so a retry meets
  // the one that made the earlier attempt and a skip is not confused with a new password.
  const [setOnce] = useState(() => createSendOnce<{ password: string }, true>());
  const [skipOnce] = useState(() => createSendOnce<object, true>());
  useBackPress(backButton.exitApp);

  const goOn = () => {
    // The catch tells the failure and ends it, so withBusy does not see it. Without a workspace
    // there is nothing to enter, and the person signs in with the new password.
    if (workspace) void withBusy(() => handleAccountNavigation(workspace, urlParams).catch(tellFailure));
    else openAboveStart(GeneralScreen.auth);
  };

  const submit = form.handleSubmit((values) =>
    withBusy(async () => {
      const password = values[PasswordField.newPassword] ?? '';
      // The proof of success depends on the route: with a token the link must have been used,
      // without one the workspace must have stopped asking for a change. When alerts are to be
      // suppressed, isLinkUsed gets no tellFailure and only throws.
      const request: OnceRequest<{ password: string }, true> = {
        // On an error, the client shows the alert itself.
        async send() {
          if (token) await PasswordService.restorePassword(token, password);
          else await PasswordService.changePassword(password);
          return true;
        },
        findDone: (_sent, _before, alerts) =>
          token
            ? isLinkUsed(token, alerts?.isSuppressErrorAlert ? undefined : tellFailure)
            : isSettled(workspace ?? ''),
      };
      await setOnce(request, { password });
      // Reached only when the password has been set: if setOnce throws, the unfinished entry is
      // kept and the form stays open.
      forgetUnfinishedEntry();
      navigation.navigate(PasswordResetScreens.successReset, {
        description: true,
        buttonLabel: t('common.sign-in'),
        onDone: goOn,
      });
    }),
  );

  const skip = () =>
    withBusy(async () => {
      // A skip is recorded for a workspace, so without one no request is made. The check also lets
      // the closures below use workspace as a string.
      if (!workspace) return;
      const request: OnceRequest<object, true> = {
        async send() {
          await PasswordService.skipResetPassword(workspace);
          return true;
        },
        // Skipping and changing share one proof: either way the workspace no longer asks for
        // another password.
        findDone: () => isSettled(workspace),
      };
      await skipOnce(request, {});
      goOn();
    });

  const cancel = () => {
    // With a workspace and two accounts in the list, 2 > 1 opens the account list. With one
    // account, 1 > 1 is false: the access token is cleared and the sign-in screen opens. Without a
    // workspace, isAuthorized alone decides and the token is left as it is.
    const hasOtherWorkspaces = workspace ? accountStore.accountList.length > 1 : isAuthorized;
    if (hasOtherWorkspaces) return openAboveStart(GeneralScreen.accountList);
    if (workspace) AccessTokenProviderImplementation.clearAccessToken();
    return openAboveStart(GeneralScreen.auth);
  };

  // Runs after every render because it has no dependency list. With an empty one, Done would keep
  // the isValid of the first render, and Cancel would keep the first closure.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderButton title={t('common.cancel')} color={accents.link} onPress={cancel} />,
      headerRight: () => (
        <HeaderButton title={t('common.done')} color={accents.link} disabled={!isValid} onPress={submit} />
      ),
    });
  });

  return (
    <FormProvider {...form}>
      <AuthPage
        footer={
          should_change_password && params.can_skip_change_password ? (
            <LoginButton buttonTitle={t('user-password.skip-for-now')} onPress={skip} />
          ) : null
        }
      >
        {should_change_password ? <ExpiryMessage {...params} /> : null}
        <ResetTitle text={t('user-password.reset-password.title')} />
        <PasswordPair onSubmit={submit} />
      </AuthPage>
    </FormProvider>
  );
});

function ResetTitle({ text }: { text: string }) {
  const styles = useStyles();
  return <MediumFont style={styles.title}>{text}</MediumFont>;
}

/** Why the password must be changed, and how often the member can still skip that. */
function ExpiryMessage({ password_change_days = 0, password_allowed_skips = 0 }: ResetPasswordParams) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Missing counts default to 0. With 0 allowed skips the second text is left out, since 0 > 0 is
  // false; with 2 it appears and names that number.
  return (
    <View role="note" style={styles.message}>
      <MediumFont style={styles.messageTitle}>{t('user-password.password-change-required')}</MediumFont>
      <SmallFont style={styles.messageText}>
        {t('user-password.days-required', { password_change_days })}
      </SmallFont>
      {password_allowed_skips > 0 ? (
        <SmallFont style={styles.messageText}>
          {t('user-password.skip-allowed', { password_allowed_skips })}
        </SmallFont>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  title: { marginTop: 24, textAlign: 'center', color: colors.texts.inputText },
  message: {
    gap: 6,
    marginTop: 20,
    padding: 16,
    borderRadius: 12,
    backgroundColor: withAlpha(colors.main.primary, 0.1),
  },
  messageTitle: { fontWeight: '600', color: colors.texts.inputText },
  messageText: { fontWeight: '400', color: colors.texts.inputText },
}));
