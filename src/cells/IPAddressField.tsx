/*
 * Shows a list of IP addresses in a row, with an optional flag and a separator between them.
 * Entries are reduced to those with an address, while layout decisions still refer to the original
 * list.
 */
import { StyleSheet } from 'react-native';
import { asList, textMember } from '@/fields/readValue';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { FormatView } from './parts/ipAddresses';
import { ValueRow } from './parts/ValueRow';

/** With a longer address there is no room for the separator. */
const LONG_ADDRESS = 14;

const styles = StyleSheet.create({ margin: { marginRight: 4 } });

export function IPAddressField({ fieldValue, params, hasMargin = true, ...views }: FieldCellProps) {
  const entries = asList(fieldValue);
  const isList = entries.length > 1;
  // The index is taken before entries without an address are dropped, so it keeps its meaning for
  // the keys and margins below.
  const addresses = entries.flatMap((entry, index) => {
    const address = textMember(entry, 'address');
    return address ? [{ address, index, country: textMember(entry, 'country_code') }] : [];
  });
  return (
    <CellFrame {...views} isEmpty={addresses.length === 0}>
      <ValueRow gap={0} style={hasMargin && styles.margin}>
        {addresses.map(({ address, country, index }) => (
          <FormatView
            key={index}
            displayFormat={params?.display_format}
            flag={country}
            value={address}
            underline
            hasMargin={index < entries.length - 1}
            shouldShowSemicolon={isList && address.length < LONG_ADDRESS}
          />
        ))}
      </ValueRow>
    </CellFrame>
  );
}
