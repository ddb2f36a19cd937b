import { useEffect } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen, SignUpNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { secureStore } from '@/platform/secureStore';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { AuthPage } from '../forms/AuthPage';
import { PageTitle } from '../forms/PageTitle';
import { tokenKey } from '../services/tokenKey';
import { keepWorkspaceName } from '../sign-in/enterOwnWorkspace';
import { createAccount, type SetupValues, SignInAfterSetupError } from './createAccount';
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

  const setUp = useOneAtATime((typed: SetupValues) =>
    withBusy(async () => {
      // Not the password, of which a blank may be a part.
      const names = fieldNames.map((name) => [name, typed[name]?.trim() ?? '']);
      const values: SetupValues = { ...typed, ...Object.fromEntries(names) };
      try {
        await createAccount(values, account, isSocialSetup);
        await secureStore.removeItem(tokenKey);
        navigation.navigate(SignUpNavigationScreens.primaryInterests, {
          account: { ...account, accountName: values[SignUpField.accountName] },
        });
      } catch (error) {
        void ErrorReportingService.captureException(error);
        // Keep the session of those who signed up with a provider, or a retry could not succeed.
        if (!isSocialSetup) AccessTokenProviderImplementation.clearAll();
        showAlert();
        if (!(error instanceof SignInAfterSetupError)) return;
        keepWorkspaceName(account.email, values[SignUpField.accountName] ?? '');
        await secureStore.removeItem(tokenKey);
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
