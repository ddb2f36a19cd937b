import { changeNumberText, openNumberText, readNumberText } from '@/fields/numberText';
import type { NumberSettings } from '@/fields/readNumber';
import { plainText } from '@/fields/readValue';
import { useTypedText } from './useTypedText';

/**
 * What a form holds for a text that is no number, so that its validation refuses to save. It is a text, because `isEqual`
 * takes the number of this name for an empty value.
 */
export const NO_NUMBER = 'NaN';

interface Options {
  /** The text for a stored number. */
  write?: (value: unknown) => string;
  /** What is stored while the text is no number. */
  whileUnreadable?: string;
}

/**
 * The text of an input for a number. It refuses no key, because the digits around it would join: the text stays as it is
 * typed, and is read as a whole after each change.
 */
export function useNumberText(
  value: unknown,
  settings: NumberSettings,
  { write = plainText, whileUnreadable = NO_NUMBER }: Options = {},
) {
  const stored = plainText(value);
  const { text, hold, release } = useTypedText(stored, () => ({
    ...openNumberText(stored === NO_NUMBER ? '' : write(value)),
    isUnreadable: stored === NO_NUMBER,
  }));
  return {
    text: text.text,
    isUnreadable: text.isUnreadable,
    /** Holds what was typed. Returns the number to store, which is empty for an empty text. */
    take(typed: string): string {
      const changed = changeNumberText(text, typed);
      const number = readNumberText(changed, settings);
      const isUnreadable = number === undefined;
      const read = isUnreadable ? whileUnreadable : (number ?? '');
      hold({ ...changed, isUnreadable }, read);
      return read;
    },
    /** Shows the number as it is stored, once the input is left. A text that is none stays. */
    release() {
      if (!text.isUnreadable) release();
    },
  };
}
