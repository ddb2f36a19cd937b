import { TextInput as TextField, type TextInputProps } from '@/ui/inputs/TextInput';
import type { ValueInputProps } from './ValueInputProps';

const TEXT_INPUT_PLACEHOLDER = 'Enter text here...';

type Props = Pick<ValueInputProps, 'value' | 'onChange'> &
  Pick<TextInputProps, 'placeholder' | 'keyboardType' | 'isError' | 'errorText' | 'onBlur'>;

/** The value as typed, also for numbers. */
export function TextInput({
  value,
  onChange,
  placeholder = TEXT_INPUT_PLACEHOLDER,
  keyboardType,
  isError = false,
  errorText,
  onBlur,
}: Props) {
  return (
    <TextField
      noFooter={!isError}
      hasUnderline={false}
      isError={isError}
      errorText={errorText}
      autoCapitalize="none"
      keyboardType={keyboardType}
      placeholder={placeholder}
      value={typeof value === 'number' ? String(value) : value}
      onChangeText={onChange}
      onBlur={onBlur}
    />
  );
}
