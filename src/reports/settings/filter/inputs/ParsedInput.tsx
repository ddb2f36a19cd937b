import { useState } from 'react';
import { useBlockDone } from '../../useBlockDone';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';

interface Props extends Pick<ValueInputProps, 'value' | 'onChange'> {
  /** Returns null for an empty text and undefined for one that cannot be read. */
  read: (text: string) => number | string | null | undefined;
  write: (value: unknown) => string;
  placeholder: string;
  errorText: string;
  keyboardType?: 'numeric';
}

/** A text that is stored in another form. As long as it cannot be read, the condition has no value. */
export function ParsedInput({ value, onChange, read, write, errorText, ...others }: Props) {
  const [typed, setTyped] = useState({ text: write(value), value });
  const [hasLeft, setHasLeft] = useState(false);
  // Another field or comparison resets the value, and with it the text.
  const text = typed.value === value ? typed.text : write(value);
  const isUnreadable = read(text) === undefined;
  useBlockDone(isUnreadable);
  return (
    <TextInput
      {...others}
      value={text}
      onChange={(changed) => {
        const next = String(changed);
        const parsed = read(next) ?? null;
        setTyped({ text: next, value: parsed });
        setHasLeft(false);
        onChange(parsed);
      }}
      onBlur={() => setHasLeft(true)}
      isError={hasLeft && isUnreadable}
      errorText={errorText}
    />
  );
}
