import { useState } from 'react';
import { signedKeyboard } from '@/ui/inputs/signedKeyboard';
import { useBlockDone } from '../../useBlockDone';
import { TextInput } from './TextInput';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  isUnreadable: boolean;
  placeholder: string;
  errorText: string;
  isNumber?: boolean;
}

/** A text that is stored in another form. As long as it cannot be read, the condition has no value. */
export function ParsedInput({ text, onChangeText, isUnreadable, errorText, placeholder, isNumber }: Props) {
  // A stored text that cannot be read says so at once, because it disables "Done".
  const [isTyping, setIsTyping] = useState(false);
  useBlockDone(isUnreadable);
  return (
    <TextInput
      placeholder={placeholder}
      keyboardType={isNumber ? signedKeyboard : undefined}
      value={text}
      onChange={(changed) => {
        setIsTyping(true);
        onChangeText(String(changed));
      }}
      onBlur={() => setIsTyping(false)}
      isError={isUnreadable && !isTyping}
      errorText={errorText}
    />
  );
}
