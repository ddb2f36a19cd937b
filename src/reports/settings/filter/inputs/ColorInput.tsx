import { toHexText } from '@/fields/colorFormats';
import { plainText } from '@/fields/readValue';
import { useTypedText } from '@/ui/inputs/useTypedText';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';

/** A colour in the format that its cells show, or a name. Colours are compared by their hex code, and stored as such. */
export function ColorInput({ value, onChange }: ValueInputProps) {
  const { text, hold } = useTypedText(value, plainText);
  return (
    <TextInput
      value={text}
      onChange={(typed) => {
        const read = toHexText(String(typed));
        hold(String(typed), read);
        onChange(read);
      }}
    />
  );
}
