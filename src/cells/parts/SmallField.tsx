/*
 * Draws a text on an optionally coloured pill and decides whether it can be pressed. The pill is
 * built once, then wrapped either in a `Pressable` or in a `CellFrame`, so both modes look the
 * same inside. The press props and `GroupViewComponent` each reach one of the two wrappers.
 */
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from '../FieldCellProps';
import { CellFrame } from './CellFrame';
import { useTitleColor } from './useTitleColor';

type Props = Pick<FieldCellProps, 'editable' | 'EmptyViewComponent' | 'GroupViewComponent'> &
  Omit<PressableProps, 'children' | 'style'> & {
    value: string;
    color?: string | null;
  };

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 24,
    justifyContent: 'center',
    borderRadius: 4,
  },
  colored: { paddingHorizontal: 8 },
});

/** The small pill of a status. */
export function SmallField({
  value,
  color,
  editable = false,
  EmptyViewComponent,
  GroupViewComponent,
  ...pressable
}: Props) {
  const { titleColor } = useTitleColor({ color });
  const pill = (
    <View style={[styles.pill, color ? [styles.colored, { backgroundColor: color }] : null]}>
      {!value && EmptyViewComponent ? (
        EmptyViewComponent
      ) : (
        <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={{ color: titleColor }}>
          {value}
        </SmallFont>
      )}
    </View>
  );
  if (editable) {
    // The spread comes last, so a caller can replace the test ID and the role.
    // `GroupViewComponent` is not drawn in this branch.
    return (
      <Pressable testID="status-field-button" accessibilityRole="button" {...pressable}>
        {pill}
      </Pressable>
    );
  }
  // The pill has already put `EmptyViewComponent` in place of a missing value, so the frame is
  // told that it is not empty. Press props are dropped here.
  return (
    <CellFrame isEmpty={false} GroupViewComponent={GroupViewComponent}>
      {pill}
    </CellFrame>
  );
}
