import { useState } from 'react';

/**
 * The text of an input whose value is stored in another form, such as "1,234.50" for 1234.5. What is typed stays as it is
 * while the value is the one that was read from it.
 */
export function useTypedText<Value, Text = string>(value: Value, write: (value: Value) => Text) {
  const [typed, setTyped] = useState<{ text: Text; value: Value }>();
  return {
    text: typed && typed.value === value ? typed.text : write(value),
    hold: (text: Text, read: Value) => setTyped({ text, value: read }),
    /** Shows the value as it is stored, for example when the input is left. */
    release: () => setTyped(undefined),
  };
}
