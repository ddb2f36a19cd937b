import { useEffect } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { AppButton } from '@/ui/buttons/AppButton';
import { trimTyped } from '@/utils/typedTexts';
import { AuthPage } from '../forms/AuthPage';
import { PageTitle } from '../forms/PageTitle';
import type { SetupValues } from './createAccount';
import { SetupAccountBody } from './SetupAccountBody';
import { SignUpField } from './SignUpField';

/** Creates another workspace for somebody who already has an account. */
export function CreateAccount() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { accountName = '' } = useParams('SUCreateAccount');
  const form = useForm<SetupValues>({
    defaultValues: { [SignUpField.accountName]: accountName },
    mode: 'all',
    shouldUnregister: true,
  });

  useEffect(() => {
    void form.trigger(SignUpField.accountName);
  }, [form]);

  const submit = form.handleSubmit((values) =>
    navigation.navigate(SignUpNavigationScreens.primaryInterests, {
      account: { accountName: trimTyped(values[SignUpField.accountName]), token: '', email: '' },
    }),
  );

  return (
    <FormProvider {...form}>
      <AuthPage
        bar={<AppButton title={t('common.continue')} disabled={!form.formState.isValid} onPress={submit} />}
      >
        <PageTitle title={t('sign-up.setup-account.title')}>
          {t('sign-up.create-account.description')}
        </PageTitle>
        <SetupAccountBody fieldNames={[SignUpField.accountName]} isSocialSetup onSubmit={submit} />
      </AuthPage>
    </FormProvider>
  );
}
