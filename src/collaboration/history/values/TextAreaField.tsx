/*
 * Merges the text before and after a change into one running text, in which the parts that differ
 * are coloured.
 */
import { useMemo } from 'react';
import { Text } from 'react-native';
import { plainText } from '@/fields/readValue';
import type { HistoryValueProps } from './HistoryValueProps';
import { getTextDifference } from './textDifference';
import { useValueColors, ValueBlock, ValueText } from './ValueBlock';

/** One text with the removed and the added parts at their places. */
export function TextAreaField({ prevValue, currentValue, fieldLabel }: HistoryValueProps) {
  const { previous, current } = useValueColors();
  // Both become strings first, so the memo below compares them by content and the difference is
  // not computed again for equal texts.
  const [before, after] = [plainText(prevValue), plainText(currentValue)];
  const difference = useMemo(() => getTextDifference(before, after), [before, after]);
  // A negative kind is removed text, a positive one added, and zero is unchanged and gets no
  // style. From `abc` to `abd` the parts are `ab`, a struck `c` and `d`.
  return (
    <ValueBlock title={fieldLabel}>
      <ValueText>
        {difference.map(([kind, text], index) => (
          <Text key={index} style={kind < 0 ? previous : kind > 0 && current}>
            {text}
          </Text>
        ))}
      </ValueText>
    </ValueBlock>
  );
}
