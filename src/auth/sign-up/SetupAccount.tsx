import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen, SignUpNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { secureStore } from '@/platform/secureStore';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { trimTyped } from '@/utils/typedTexts';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { AuthPage } from '../forms/AuthPage';
import { PageTitle } from '../forms/PageTitle';
import { providerSignUpKey, tokenKey } from '../services/tokenKey';
import { keepWorkspaceName } from '../sign-in/enterOwnWorkspace';
import { createAccount, type SetupValues, SignInAfterSetupError, SignUpGoneError } from './createAccount';
import { SetupAccountBody } from './SetupAccountBody';
import { SignUpField } from './SignUpField';

const fieldNames = [SignUpField.accountName, SignUpField.fistName, SignUpField.lastName];

/** Asks for the person's name, the workspace's name and a password. */
export function SetupAccount() {
  const { t } = useTranslation();
  const { showAlert } = useShowAlert();
  const navigation = useStackNavigation();
  const { account, isSocialSetup = false } = useParams('SUSetupAccount');
  const form = useForm<SetupValues>({
    defaultValues: {
      [SignUpField.accountName]: account.accountName ?? '',
      [SignUpField.fistName]: '',
      [SignUpField.lastName]: '',
    },
    mode: 'all',
    shouldUnregister: true,
  });

  useEffect(() => {
    void form.trigger(SignUpField.accountName);
  }, [form]);

  /** Who goes back from the next screen has a user already, with this password. */
  const formerPassword = useRef<string>(undefined);

  const setUp = useOneAtATime((typed: SetupValues) =>
    withBusy(async () => {
      // Not the password, of which a blank may be a part.
      const trimmed = fieldNames.map((name) => [name, trimTyped(typed[name])]);
      const values: SetupValues = { ...typed, ...Object.fromEntries(trimmed) };
      const accountName = values[SignUpField.accountName] ?? '';
      try {
        const options = { isSocialSetup, formerPassword: formerPassword.current };
        const { password, hadUser } = await createAccount(values, account, options);
        formerPassword.current = password;
        const names = {
          first_name: values[SignUpField.fistName] ?? '',
          last_name: values[SignUpField.lastName] ?? '',
        };
        navigation.navigate(SignUpNavigationScreens.primaryInterests, {
          account: { ...account, accountName },
          names: hadUser ? names : undefined,
        });
      } catch (error) {
        void ErrorReportingService.captureException(error);
        if (error instanceof SignUpGoneError) {
          // The session of a provider stays, and a launch leads to its new sign-up.
          await secureStore.removeItem(tokenKey);
          const params = error.isEmailTaken ? { registeredEmail: account.email } : {};
          navigationRef.dispatch(StackActions.popTo(SignUpNavigationScreens.signUpHome, params));
          if (error.isEmailTaken) return;
        }
        showAlert();
        if (!(error instanceof SignInAfterSetupError)) return;
        AccessTokenProviderImplementation.clearAll();
        keepWorkspaceName(account.email, accountName);
        await Promise.all([tokenKey, providerSignUpKey].map((key) => secureStore.removeItem(key)));
        navigate(GeneralScreen.auth);
      }
    }),
  );
  const submit = form.handleSubmit(setUp);

  return (
    <FormProvider {...form}>
      <AuthPage
        bar={<AppButton title={t('common.continue')} disabled={!form.formState.isValid} onPress={submit} />}
      >
        <PageTitle title={t('sign-up.setup-account.title')}>
          {t(`sign-up.setup-account.${isSocialSetup ? 'social-setup-description' : 'description'}`)}
        </PageTitle>
        <SetupAccountBody fieldNames={fieldNames} isSocialSetup={isSocialSetup} onSubmit={submit} />
      </AuthPage>
    </FormProvider>
  );
}
