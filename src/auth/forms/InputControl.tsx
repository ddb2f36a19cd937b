/*
 * Binds one e-mail or password input to the surrounding react-hook-form form, and picks its
 * keyboard, validation and accessory by the field's name. Typed text goes out through the
 * controller's onChange and comes back as its value, so the form owns it; only the visibility of
 * the password is local state. The password's accessory is a link to the forgotten-password screen
 * while the field is empty, and an eye toggle once it holds text.
 */
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen, PasswordResetScreens } from '@/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { EyeIcon } from '@/ui/icons/EyeIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { withoutMarks } from '@/utils/typedTexts';
import { isValidEmail } from '@/utils/validators';
import { AuthField } from './AuthField';
import { TextInputMaterial } from './TextInputMaterial';

/**
 * Limits the e-mail field only. A password gets no maxLength, because a long one that is pasted
 * would be cut without notice and then not match.
 */
const LONGEST_EMAIL = 150;

interface Props {
  name: AuthField;
  placeholder: string;
  /** Called when Enter is pressed. */
  onSubmit?: () => void;
  autoFocus?: boolean;
}

/** The e-mail or password field of a sign-in form. Must be rendered inside a form. */
export function InputControl({ name, placeholder, onSubmit, autoFocus }: Props) {
  const { t } = useTranslation();
  const [isHidden, setIsHidden] = useState(true);
  // A name other than the password's is handled as an e-mail address throughout.
  const isPassword = name === AuthField.password;
  const { field, fieldState } = useController({
    name,
    defaultValue: '',
    rules: {
      required: t('validation-errors.required-field', { $fieldName: placeholder }),
      // The first truthy operand is the result: true accepts the text, and a string is taken by
      // react-hook-form as the error message. An empty field is caught earlier by the required
      // rule, so it gets that message and not the one about the address.
      validate: (text) => isPassword || isValidEmail(text) || t('user-password.reset.email-error'),
    },
  });

  return (
    <TextInputMaterial
      testId={`${name}-input`}
      label={placeholder}
      inputRef={field.ref}
      value={field.value}
      // Keyboards add a blank behind a suggested address.
      onChangeText={(text) => field.onChange(isPassword ? text : withoutMarks(text))}
      onBlur={field.onBlur}
      errorText={fieldState.error?.message}
      secureTextEntry={isPassword && isHidden}
      autoComplete={isPassword ? 'current-password' : 'email'}
      autoCorrect={false}
      autoCapitalize="none"
      autoFocus={autoFocus}
      keyboardType={isPassword ? 'default' : 'email-address'}
      returnKeyType="go"
      maxLength={isPassword ? undefined : LONGEST_EMAIL}
      onSubmitEditing={onSubmit}
      renderRightAccessory={
        isPassword
          ? () => (
              <PasswordAccessory
                isEmpty={!field.value}
                isHidden={isHidden}
                onToggle={() => setIsHidden(!isHidden)}
                testID={`${name}-view-icon`}
              />
            )
          : undefined
      }
    />
  );
}

interface AccessoryProps {
  isEmpty: boolean;
  isHidden: boolean;
  onToggle: () => void;
  testID: string;
}

/**
 * The isHidden state lives in InputControl and survives the switch between link and toggle: after
 * a visible password is deleted, the next one typed is visible too.
 */
function PasswordAccessory({ isEmpty, isHidden, onToggle, testID }: AccessoryProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  if (isEmpty) {
    const openForgotPassword = () =>
      navigate(GeneralScreen.resetPassword, { screen: PasswordResetScreens.forgotPassword });
    return (
      <Touchable hitSlop={16} onPress={openForgotPassword} style={styles.accessory}>
        <SmallFont style={styles.link}>{t('auth.forgot')}</SmallFont>
      </Touchable>
    );
  }
  return (
    <Touchable
      testID={testID}
      accessibilityLabel={t(isHidden ? 'accessibility.show-password' : 'accessibility.hide-password')}
      hitSlop={16}
      onPress={onToggle}
      style={styles.accessory}
    >
      <EyeIcon isOpen={!isHidden} />
    </Touchable>
  );
}

const useStyles = makeStyles(({ accents }) => ({
  accessory: { padding: 8 },
  link: { color: accents.link },
}));
