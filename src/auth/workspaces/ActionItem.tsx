/*
 * Draws one pressable row with a label that takes the free width and an optional element at its
 * end. A long label is cut to one line, so the element at the end keeps its place.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

interface Props {
  label: string;
  rightComponent?: ReactNode;
  onPress: () => void;
  /**
   * Comes after the row's own style, so its values win where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
}

/** A row that opens something. */
export function ActionItem({ label, rightComponent, onPress, style }: Props) {
  const styles = useStyles();
  return (
    <Touchable testID={`${label}-action-item`} onPress={onPress} style={[styles.row, style]}>
      <MediumFont numberOfLines={1} style={styles.label}>
        {label}
      </MediumFont>
      {rightComponent}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    borderBottomWidth: 1,
    borderBottomColor: colors.dividers.bottomBarDivider,
  },
  label: { flex: 1, fontWeight: '500', color: colors.texts.inputText },
}));
