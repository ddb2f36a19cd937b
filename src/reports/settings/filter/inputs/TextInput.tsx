/*
 * Adapts the app's text field to a condition: no underline, no automatic capitals, and a footer
 * just while there is an error. Typed text goes to `onChange` unchanged, so a stored number
 * becomes a text once it is edited.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { TextInput as TextField, type TextInputProps } from '@/ui/inputs/TextInput';
import type { ValueInputProps } from './ValueInputProps';

type Props = Pick<ValueInputProps, 'value' | 'onChange'> &
  Pick<TextInputProps, 'placeholder' | 'keyboardType' | 'isError' | 'errorText' | 'onBlur'>;

/** The value as typed, also for numbers. */
export function TextInput({
  value,
  onChange,
  placeholder: ownPlaceholder,
  keyboardType,
  isError = false,
  errorText,
  onBlur,
}: Props) {
  const { t } = useTranslation();
  // Doubles as the accessibility label, so a caller's placeholder also names the field for screen
  // readers.
  const placeholder = ownPlaceholder ?? t('filter.enter-text');
  return (
    <TextField
      noFooter={!isError}
      hasUnderline={false}
      isError={isError}
      errorText={errorText}
      autoCapitalize="none"
      keyboardType={keyboardType}
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      value={typeof value === 'number' ? String(value) : value}
      onChangeText={onChange}
      onBlur={onBlur}
    />
  );
}
