/*
 * Shows the profile form for an invitation and stores the answers under its token before the
 * authentication step. The form starts from unfinishedData, Continue stays disabled until the four
 * fields hold text, and submit trims the values and sends them with SetUnfinishedSignupData. What
 * acceptanceOf holds for the token decides whether that call is made and whether its failure
 * counts. Only then does the stack move on, carrying token and invite; a failure is told and
 * leaves the person on this form.
 */
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { departmentKeys, englishDepartment, shownDepartment } from '@/model/people/departments';
import { InviteNavigationScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { FormControls } from '@/ui/form-controls/FormControls';
import { FormFieldType } from '@/ui/form-controls/FormFieldType';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { trimTexts, trimTyped } from '@/utils/typedTexts';
import { AuthPage } from '../forms/AuthPage';
import { Logo } from '../forms/Logo';
import { PageTitle } from '../forms/PageTitle';
import { RegistrationService } from '../services/RegistrationService';
import { TermsAndPrivacy } from '../sign-in/TermsAndPrivacy';
import { SignUpField } from '../sign-up/SignUpField';
import { acceptanceOf, isInvitationGone } from './acceptance';
import { InvitationText } from './InvitationText';
import { leaveInvitation } from './leaveInvitation';
import { tellInvitationGone } from './tellInvitationGone';

/** Asks an invited person without an account for their profile. */
export function PrepareAccount() {
  const { t } = useTranslation();
  const styles = useStyles();
  const tellFailure = useTellFailure();
  const navigation = useStackNavigation();
  useBackPress(leaveInvitation);
  // unfinishedData is Partial and may lack any field, so the defaults below fall back to an empty
  // string for the missing ones.
  const { invite, token, unfinishedData } = useParams('INPrepareAccount');
  // Here, not only in the controls: `useWatch` knows those of a control only after a change.
  const form = useForm<Record<string, string>>({
    defaultValues: {
      [SignUpField.fistName]: unfinishedData.first_name ?? '',
      [SignUpField.lastName]: unfinishedData.last_name ?? '',
      [SignUpField.title]: unfinishedData.title ?? '',
      [SignUpField.department]: shownDepartment(unfinishedData.department ?? ''),
    },
  });
  const names = [SignUpField.fistName, SignUpField.lastName, SignUpField.title, SignUpField.department];
  // A text counts only if something is left after trimTyped, and one empty field is enough to keep
  // Continue disabled. useWatch renders the component again when one of these values changes,
  // which keeps the button up to date.
  const isComplete = useWatch({ control: form.control, name: names }).every((text) => trimTyped(text));

  const submit = form.handleSubmit((typed) =>
    withBusy(async () => {
      const values = trimTexts(typed);
      // The form holds the department as shownDepartment displays it. Without the mapping back
      // through englishDepartment, the displayed wording would be stored instead of the English
      // one.
      const profile = {
        first_name: values[SignUpField.fistName] ?? '',
        last_name: values[SignUpField.lastName] ?? '',
        department: englishDepartment(values[SignUpField.department] ?? ''),
        title: values[SignUpField.title] ?? '',
      };
      try {
        // Read on submit, not while rendering: the held Acceptance is a plain mutable object, so a
        // later step can change it without this screen being drawn again.
        const { isAccepted, isUncertain } = acceptanceOf(token);
        // An invitation that has been accepted is gone: the next screen only signs in.
        if (!isAccepted) {
          // After an attempt without an answer isUncertain is true, and a 'not_found' here is
          // swallowed: the invitation may have been accepted by that attempt, which the next step
          // can find out. With isUncertain false, the same error is thrown on to the catch below
          // and the person is told that the invitation is gone.
          await RegistrationService.SetUnfinishedSignupData(token, profile, true).catch((error: unknown) => {
            if (!isUncertain || !isInvitationGone(error)) throw error;
          });
        }
        navigation.navigate(InviteNavigationScreens.authMethod, { token, invite });
      } catch (error) {
        // Neither branch throws the error on, so withBusy sees a normal end and the typed values
        // stay in the form for another try.
        if (isInvitationGone(error)) tellInvitationGone();
        else tellFailure(error);
      }
    }),
  );

  const { textfield, selectedfield } = FormFieldType;
  const label = (key: string) => t(`sign-up.setup-account.${key}`);
  // The names must match the keys of defaultValues and the list in names: a field added only here
  // would start without a value, and Continue would not wait for it.
  const items = [
    {
      name: SignUpField.fistName,
      type: textfield,
      label: label(SignUpField.fistName),
      placeholder: label(SignUpField.fistName),
    },
    {
      name: SignUpField.lastName,
      type: textfield,
      label: label(SignUpField.lastName),
      placeholder: label(SignUpField.lastName),
    },
    {
      name: SignUpField.title,
      type: textfield,
      label: t('personal-information.labels.title'),
      placeholder: label(SignUpField.title),
    },
    {
      name: SignUpField.department,
      type: selectedfield,
      label: label(SignUpField.department),
      placeholder: label(SignUpField.department),
      params: {
        required: true,
        selectedModalTitle: t('personal-information.header.choose-department'),
        selectedList: departmentKeys.map((key) => ({ name: t(key) })),
      },
    },
  ];

  return (
    <FormProvider {...form}>
      <AuthPage
        bar={
          <View style={styles.bar}>
            <AppButton title={t('common.continue')} disabled={!isComplete} onPress={submit} />
            <TermsAndPrivacy />
          </View>
        }
      >
        <View style={styles.logo}>
          <Logo />
        </View>
        <PageTitle title={t('sign-up.welcome-title')}>
          <InvitationText invite={invite} />
        </PageTitle>
        <MediumFont style={styles.formTitle}>{t('sign-up.invite.form-title')}</MediumFont>
        {items.map((item) => (
          <FormControls key={item.name} item={{ ...item, isEditInformation: true }} />
        ))}
      </AuthPage>
    </FormProvider>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  logo: { alignItems: 'center', marginTop: 8 },
  formTitle: { textAlign: 'center', color: colors.texts.inputText },
  bar: { gap: 12 },
}));
