import { TextInput as TextField } from '@/ui/inputs/TextInput';
import type { ValueInputProps } from './ValueInputProps';

const TEXT_INPUT_PLACEHOLDER = 'Enter text here...';

type Props = Pick<ValueInputProps, 'value' | 'onChange'> & { placeholder?: string };

/** The value as typed, also for numbers. */
export function TextInput({ value, onChange, placeholder = TEXT_INPUT_PLACEHOLDER }: Props) {
  return (
    <TextField
      noFooter
      autoCapitalize="none"
      placeholder={placeholder}
      value={typeof value === 'number' ? String(value) : value}
      onChangeText={onChange}
    />
  );
}
