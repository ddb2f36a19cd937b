import { acceptNumberText } from '@/fields/acceptNumberText';
import { onChangeWithValidateNumberText } from '@/fields/onChangeWithValidateNumberText';
import { useTypedText } from './useTypedText';

const write = (value: unknown) => String(value ?? '');

/**
 * The text of an input for a whole number, which may be negative. It keeps a point although the decimals behind it are
 * refused: without it, the digits of a typed "7.50" would make 750.
 */
export function useWholeNumberText(value: unknown, onChange: (value: number | string) => void) {
  const { text, hold, release } = useTypedText(value, write);
  const change = (typed: string) => {
    const accepted = acceptNumberText(typed, { allowNegative: true });
    const isKey = typed.length <= text.length + 1;
    if (accepted === undefined && isKey) return;
    onChangeWithValidateNumberText(typed, (number) => {
      hold(accepted ?? String(number), number);
      onChange(number);
    });
  };
  return { text, change, release };
}
