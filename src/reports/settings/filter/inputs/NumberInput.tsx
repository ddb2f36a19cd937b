import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';

const NUMBER_INPUT_PLACEHOLDER = 'Enter number here...';

/** The number as typed, for counts of sub-items and completed percentages. */
export function NumberInput({ value, onChange }: ValueInputProps) {
  return (
    <TextInput
      value={value}
      onChange={onChange}
      placeholder={NUMBER_INPUT_PLACEHOLDER}
      keyboardType="numeric"
    />
  );
}
