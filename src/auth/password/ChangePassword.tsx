/*
 * Lets a signed-in member replace the password, or set a first one when the route's type is
 * create. Submit goes through createSendOnce with a request that can compare the date of the last
 * change before and after, so that an attempt whose answer was lost can be recognised as done.
 * Success updates the stored profile and opens the success screen, whose button leads to the
 * account list. The link for a forgotten password branches off to the reset e-mail instead.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import type { AlertOption } from '@/api/api';
import { createSendOnce, type OnceRequest } from '@/api/sendOnce';
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { useTranslation } from '@/i18n/useTranslation';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen, PasswordResetScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { NavigationBack } from '@/ui/navigation/NavigationBack';
import { useTheme } from '@/ui/theme/useTheme';
import { AuthService } from '../entry/AuthService';
import { AuthPage } from '../forms/AuthPage';
import { HeaderButton } from '../forms/HeaderButton';
import { PasswordField } from '../forms/PasswordField';
import { PasswordPair } from '../forms/PasswordPair';
import { PasswordService } from '../services/PasswordService';
import { CurrentPasswordForm } from './CurrentPasswordForm';
import { EditPasswordType } from './passwordParams';

/** When the password was changed last: tells whether an attempt without an answer has worked. */
async function getLastChange(alerts?: AlertOption): Promise<string | undefined> {
  const { user } = await AuthService.checkUserAuth(alerts);
  // A missing date becomes an empty string, so the first password shows up as a change too: ''
  // before, a date afterwards.
  return String(user?.last_change_date_password ?? '');
}

/** Changes the signed-in member's password, or sets the first one. */
export const ChangePassword = observer(function ChangePassword() {
  const { t } = useTranslation();
  const { light } = useTheme().currentTheme.colors.main;
  const { memberStore } = useStores();
  const navigation = useStackNavigation();
  const { type } = useParams('changePassword');
  const form = useForm<Record<string, string>>({ mode: 'all', shouldUnregister: true });
  const { isValid } = form.formState;
  // The initializer runs once per mounted screen, so a retry meets the same sender as the attempt
  // before it; one created on each render could not connect the two.
  const [send] = useState(() => createSendOnce<{ newPassword: string }, true, string | undefined>());
  /** Set by an attempt without an answer: then the one that was entered as the current password is not any more. */
  const passwordInForce = useRef<string>(undefined);

  const submit = form.handleSubmit((values) =>
    withBusy(async () => {
      const newPassword = values[PasswordField.newPassword] ?? '';
      const confirmPassword = values[PasswordField.confirmPassword] ?? '';
      const request: OnceRequest<{ newPassword: string }, true, string | undefined> = {
        getBefore: () => getLastChange(),
        async send() {
          // Suppose 'old1' was changed to 'new1' without an answer, and the person then enters
          // 'new2'. The field still says 'old1', but the request must give 'new1' as the old
          // password.
          const oldPassword = passwordInForce.current ?? values[PasswordField.oldPassword] ?? '';
          // Once an unanswered create has worked, the member has a password, so the next attempt
          // must go through changePassword.
          await (type === EditPasswordType.create && !passwordInForce.current
            ? UserProfileService.newPassword(newPassword, confirmPassword)
            : UserProfileService.changePassword(newPassword, confirmPassword, oldPassword));
          return true;
        },
        async findDone(sent, lastChange, alerts) {
          // The same date means that the password was not changed, which undefined reports. A
          // different one is taken as proof that the sent password is in force, and it is kept for
          // the next attempt.
          if ((await getLastChange(alerts)) === lastChange) return undefined;
          passwordInForce.current = sent.newPassword;
          return true;
        },
      };
      await send(request, { newPassword });
      const profile = memberStore.currentUserProfileInformation;
      // The stored profile is adjusted locally, with the device's time as the date, so observers
      // see has_password without loading the profile again.
      if (profile) {
        const last_change_date_password = new Date().toISOString();
        memberStore.updateCurrentUserProfileInformation({
          ...profile,
          last_change_date_password,
          has_password: true,
        });
      }
      navigation.navigate(PasswordResetScreens.successReset, {
        buttonLabel: t('common.ok'),
        onDone: () => openAboveStart(GeneralScreen.accountList),
      });
    }),
  );

  const sendResetLink = () =>
    withBusy(async () => {
      const email = (await UserProfileProviderImplementation.get())?.email;
      if (!email) return;
      await PasswordService.resetPassword(email);
      // isAuthorized makes the OK button of CheckEmail come back here instead of opening the
      // sign-in screen.
      navigation.navigate(PasswordResetScreens.checkEmail, { email, isAuthorized: true });
    });

  // There is no dependency list on purpose of the closures: the header is set again after each
  // render, so that Done holds the current submit and isValid.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <NavigationBack color={light} onPress={navigation.goBack} />,
      headerRight: () => (
        <HeaderButton title={t('common.done')} color={light} disabled={!isValid} onPress={submit} />
      ),
    });
  });

  return (
    <FormProvider {...form}>
      <AuthPage>
        <CurrentPasswordForm type={type} onForgot={sendResetLink} />
        <PasswordPair onSubmit={submit} />
      </AuthPage>
    </FormProvider>
  );
});
