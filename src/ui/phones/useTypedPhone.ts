import { type ComponentProps, useRef } from 'react';
import type { TextInput } from 'react-native';
import { digitsOf } from '@/fields/phoneNumbers';
import { defaultCountryCode, type PhoneEntry } from '@/model/fields/phones';
import { addExtension } from './addExtension';
import type { ReadPhone } from './phoneNumbers';
import { usePhoneHook } from './usePhoneHook';

const countSame = (a: readonly string[], b: readonly string[]) => {
  const first = a.findIndex((character, index) => character !== b[index]);
  return first === -1 ? a.length : first;
};

/** Whether a key has changed a text before its end. What is pasted there counts as a new text. */
function isTypedInside(before: string, after: string): boolean {
  const start = countSame([...before], [...after]);
  const [oldRest, rest] = [before, after].map((text) => [...text].slice(start).toReversed());
  const end = countSame(oldRest!, rest!);
  return end > 0 && rest!.length - end <= 1;
}

/** The text of an input for a phone number, and its handlers: they read what is typed as soon as it is clear. */
export function useTypedPhone(phone: PhoneEntry, onNumberChange: (changes: ReadPhone) => void) {
  const { readTypedNumber } = usePhoneHook();
  // With its extension, which could not be corrected or removed otherwise, and would stay behind another number.
  const number = addExtension(phone.phone_number, phone.phone_extension);
  const country = phone.phone_country || defaultCountryCode;
  const isComposing = useRef(false);
  /** Whether the text is to be read when the input is left. */
  const isLoose = useRef(false);

  const onChange: ComponentProps<typeof TextInput>['onChange'] = ({ nativeEvent }) => {
    // Only browsers tell.
    isComposing.current = 'isComposing' in nativeEvent && nativeEvent.isComposing === true;
  };
  const onChangeText = (text: string) => {
    const read = readTypedNumber(text, country);
    // Formatted anew, a number that is corrected in the middle would lose the cursor, and a number with other words would
    // lose them before they are complete: the digits of an extension would join the others. And the first digits of a
    // number can be a number too: of another country behind 00, or a local one, which gets its area code. Or they are a
    // prefix in this country, and not in the one that is chosen next.
    isLoose.current =
      !/^(?!00)\+?[\d ]*$/.test(text) ||
      isComposing.current ||
      isTypedInside(number, text) ||
      (text.includes('+')
        ? !digitsOf(text).endsWith(digitsOf(read.phone_number))
        : digitsOf(text) !== digitsOf(read.phone_number));
    const typed = isLoose.current ? { phone_country: country, phone_number: text } : read;
    onNumberChange({ phone_extension: '', ...typed });
  };
  const onLeave = () => {
    const read = readTypedNumber(number, country);
    // Any other number is read when it is saved, for the country that it has then.
    const isRead = read.phone_country !== country || read.phone_extension;
    if (isLoose.current && isRead) onNumberChange(read);
    isLoose.current = false;
  };
  return { number, country, onChange, onChangeText, onLeave };
}
