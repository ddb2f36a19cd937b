import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsTablet } from '@/ui/hooks/useIsTablet';

const GAP = 5;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', rowGap: GAP },
  tile: { flexGrow: 1, flexBasis: '100%' },
  // Only two of them fit into a row; they grow to fill it.
  half: { flexBasis: '40%' },
});

/** The tiles of a filter or a list of questions, in one or two columns: its children are `Tile`s. */
export function TileGrid({ columnGap = GAP, children }: { columnGap?: number; children: ReactNode }) {
  return <View style={[styles.grid, { columnGap }]}>{children}</View>;
}

interface TileProps {
  /** Phones have one column in any case. */
  layout: 'one_column' | 'two_columns';
  children: ReactNode;
}

export function Tile({ layout, children }: TileProps) {
  const isHalf = useIsTablet() && layout === 'two_columns';
  return <View style={[styles.tile, isHalf && styles.half]}>{children}</View>;
}
