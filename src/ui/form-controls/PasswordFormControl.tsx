/*
 * Edits a password with its validation rules, or displays it as asterisks. The rules come from the
 * item's params, and a rule that is not set there passes. Each rule gives true or a translated
 * message, which the form keeps as the field's error and the input shows beneath the text.
 */
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { isNumberOrSpecial, isUpperLower } from '@/utils/validators';
import { Touchable } from '../buttons/Touchable';
import { EyeIcon } from '../icons/EyeIcon';
import { TextInput, type TextInputProps } from '../inputs/TextInput';
import type { FormControlProps } from './FormControlItem';
import { Container, LabelContainer, Text } from './formControlParts';

/**
 * onSubmitEditing arrives through FormControls, which passes on props it does not know. ChangeForm
 * sets it on its last field only, so that Enter there submits.
 */
type Props = FormControlProps & Pick<TextInputProps, 'onSubmitEditing'>;

/** A masked field. The item's rules are checked in order, and the first error is shown. */
export function PasswordFormControl({ item, onSubmitEditing }: Props) {
  const { name, label, placeholder, defaultValue = '', isEditInformation, params = {} } = item;
  const { required, isSmallLabel, validation = {} } = params;
  const { isMinLengthValue, isMaxLengthValue, isUpperLowerValid, isNumberOrSpecialValid, isMatchFieldName } =
    validation;
  const { t } = useTranslation();
  const [isHidden, setIsHidden] = useState(true);
  // String() turns the item's default, typed as unknown, into text, so that the rules can rely on
  // value.length.
  const { field, fieldState } = useController<Record<string, string>>({
    name,
    defaultValue: String(defaultValue),
    rules: {
      validate: {
        // Only an empty string fails; spaces count as input. The message is translated only when
        // the check fails, because of the order of the || operands.
        required: (value: string) =>
          !required || value !== '' || t('validation-errors.required-field', { $fieldName: label }),
        // An empty value is not exempt: with a minimum of 8, "" fails here even if the field is
        // not required, since 0 is less than 8. Exactly 8 characters pass.
        length: (value: string) =>
          !isMinLengthValue ||
          value.length >= isMinLengthValue ||
          t('validation-errors.min-char-length', { $minLength: isMinLengthValue }),
        // An error, not a limit of the input: that would silently cut a pasted password.
        maxLength: (value: string) =>
          !isMaxLengthValue ||
          value.length <= isMaxLengthValue ||
          t('validation-errors.max-length-text-area', { $maxLength: isMaxLengthValue }),
        letters: (value: string) =>
          !isUpperLowerValid || isUpperLower(value) || t('validation-errors.valid-upper-lower'),
        number: (value: string) =>
          !isNumberOrSpecialValid ||
          isNumberOrSpecial(value) ||
          t('validation-errors.valid-number-or-character'),
        // The second argument holds the values of the whole form, so the other password is read at
        // the time of the check. For confirm_password it is the value of new_password.
        match: (value: string, values: Record<string, string>) =>
          !isMatchFieldName || value === values[isMatchFieldName] || t('validation-errors.valid-match'),
      },
    },
  });
  const value: string = field.value ?? '';
  if (!isEditInformation && !value) return null;

  // The ref lets the form focus this input when its validation fails. The button that reveals the
  // text appears only once there is some, and the autoComplete hint tells password managers
  // whether to fill in the stored password or offer a new one. In display mode a value of 6
  // characters becomes 6 asterisks.
  return (
    <Container>
      <LabelContainer fieldName={label} editField={isEditInformation} smallSize={isSmallLabel} />
      {isEditInformation ? (
        <TextInput
          testID={`${name}-password-input`}
          accessibilityLabel={label}
          inputRef={field.ref}
          placeholder={placeholder}
          value={value}
          onChangeText={field.onChange}
          onBlur={field.onBlur}
          onSubmitEditing={onSubmitEditing}
          secureTextEntry={isHidden}
          autoComplete={name === 'old_password' ? 'current-password' : 'new-password'}
          autoCapitalize="none"
          autoCorrect={false}
          isError={fieldState.error !== undefined}
          errorText={fieldState.error?.message}
          rightComponent={
            value ? (
              <Touchable
                testID={`${name}-view-icon`}
                accessibilityLabel={t(
                  isHidden ? 'accessibility.show-password' : 'accessibility.hide-password',
                )}
                hitSlop={16}
                onPress={() => setIsHidden(!isHidden)}
              >
                <EyeIcon isOpen={!isHidden} />
              </Touchable>
            ) : null
          }
        />
      ) : (
        <Text>{'*'.repeat(value.length)}</Text>
      )}
    </Container>
  );
}
