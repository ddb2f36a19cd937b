/*
 * Draws a box for each address before the change and then for each address after it, with a flag
 * if the recorded format asks for one. The lists are not compared, so an address that stayed
 * appears twice, once struck through.
 */
import { Flag } from '@/cells/parts/Flag';
import { IPAddressDisplayFormat } from '@/cells/parts/ipAddresses';
import { asList, plainText, textMember } from '@/fields/readValue';
import { emojiFlag } from '@/utils/emojiFlag';
import type { HistoryValueProps } from './HistoryValueProps';
import { ChangedItems } from './ListDifference';
import { getParams } from './TwoSides';
import { ValueText } from './ValueBlock';

/** Shows both lists completely. */
export function IPAddressField({ prevValue, currentValue, fieldLabel, fieldParams }: HistoryValueProps) {
  const hasFlag = getParams(fieldParams).display_format === IPAddressDisplayFormat.ip_with_flag;
  return (
    <ChangedItems
      fieldLabel={fieldLabel}
      removed={asList(prevValue)}
      added={asList(currentValue)}
      renderItem={(entry, isPrevious) => {
        // Without the flag format this is false, and then no `Flag` is drawn. An entry without an
        // `address` is shown as its own plain text.
        const flag = hasFlag && emojiFlag(textMember(entry, 'country_code').toUpperCase());
        return (
          <>
            {flag ? <Flag>{flag}</Flag> : null}
            <ValueText isPrevious={isPrevious}>{textMember(entry, 'address') || plainText(entry)}</ValueText>
          </>
        );
      }}
    />
  );
}
