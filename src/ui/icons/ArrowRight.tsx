/*
 * Puts a small chevron after the children it is given, centred in one row with a gap of 8, so that
 * a value can stand before it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArrowRightIcon } from './icons';

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });

/** The chevron of a row that opens another screen. */
export function ArrowRight({ fill = '#C2CDD1', children }: { fill?: string; children?: ReactNode }) {
  return (
    <View testID="arrow-right" style={styles.row}>
      {children}
      <ArrowRightIcon width={8} height={14} fill={fill} />
    </View>
  );
}
