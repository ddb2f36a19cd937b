/*
 * Asks for an e-mail address and requests the reset link for it. The field is validated while the
 * person types, and the button and the keyboard's send key run the same submit. When the request
 * succeeds, the confirmation screen opens with the address; a rejected request skips that
 * navigation, so the form stays open.
 */
import { useController, useForm } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { PasswordResetScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { withoutMarks } from '@/utils/typedTexts';
import { isValidEmail } from '@/utils/validators';
import { AuthPage } from '../forms/AuthPage';
import { TextInputMaterial } from '../forms/TextInputMaterial';
import { PasswordService } from '../services/PasswordService';

/** Sends the e-mail with the reset link. */
export function ForgotPassword() {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useStackNavigation();
  // Mode 'all' validates on change and on blur, which keeps isValid and the error text current.
  // The empty default makes field.value a string from the first render.
  const { control, formState, handleSubmit } = useForm({
    defaultValues: { forgotPassEmail: '' },
    mode: 'all',
  });
  // validate passes only with true. For an address that isValidEmail rejects, the || yields the
  // translated text instead, which fails the field and appears as its errorText.
  const { field, fieldState } = useController({
    control,
    name: 'forgotPassEmail',
    rules: { validate: (email) => isValidEmail(email) || t('user-password.reset.email-error') },
  });

  // handleSubmit calls this only with valid values. The send key relies on that, because unlike
  // the button it is not disabled while the address is invalid.
  const submit = handleSubmit(({ forgotPassEmail: email }) =>
    withBusy(async () => {
      await PasswordService.resetPassword(email);
      // With isAuthorized false, the OK button of CheckEmail leads to the sign-in screen and not
      // back to this form.
      navigation.navigate(PasswordResetScreens.checkEmail, { email, isAuthorized: false });
    }),
  );

  return (
    <AuthPage>
      <MediumFont style={styles.text}>{t('user-password.reset.title')}</MediumFont>
      <TextInputMaterial
        testId="email-input"
        label={t('user-password.reset.label')}
        placeholder={t('user-password.reset.placeholder')}
        inputRef={field.ref}
        value={field.value}
        // Keyboards add a blank behind a suggested address.
        onChangeText={(text) => field.onChange(withoutMarks(text))}
        onBlur={field.onBlur}
        errorText={fieldState.error?.message}
        autoFocus
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="email-address"
        returnKeyType="send"
        onSubmitEditing={() => void submit()}
      />
      <View style={styles.button}>
        <AppButton title={t('user-password.reset.send')} disabled={!formState.isValid} onPress={submit} />
      </View>
    </AuthPage>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  text: { marginTop: 24, marginBottom: 12, textAlign: 'center', color: colors.texts.mediumGray },
  button: { marginTop: 16 },
}));
