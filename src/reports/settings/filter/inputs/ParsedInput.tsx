import { useState } from 'react';
import { signedKeyboard } from '@/ui/inputs/signedKeyboard';
import { useTypedText } from '@/ui/inputs/useTypedText';
import { useBlockDone } from '../../useBlockDone';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';

interface Props extends Pick<ValueInputProps, 'value' | 'onChange'> {
  /** Returns null for an empty text and undefined for one that cannot be read. */
  read: (text: string) => number | string | null | undefined;
  write: (value: unknown) => string;
  placeholder: string;
  errorText: string;
  isNumber?: boolean;
}

/** A text that is stored in another form. As long as it cannot be read, the condition has no value. */
export function ParsedInput({ value, onChange, read, write, errorText, isNumber, ...others }: Props) {
  const { text, hold } = useTypedText(value, write);
  // A stored text that cannot be read says so at once, because it disables "Done".
  const [isTyping, setIsTyping] = useState(false);
  const isUnreadable = read(text) === undefined;
  useBlockDone(isUnreadable);
  return (
    <TextInput
      {...others}
      keyboardType={isNumber ? signedKeyboard : undefined}
      value={text}
      onChange={(changed) => {
        const next = String(changed);
        const parsed = read(next) ?? null;
        hold(next, parsed);
        setIsTyping(true);
        onChange(parsed);
      }}
      onBlur={() => setIsTyping(false)}
      isError={isUnreadable && !isTyping}
      errorText={errorText}
    />
  );
}
