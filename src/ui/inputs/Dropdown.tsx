/*
 * A pressable row that only displays the current choice and an arrow; the list itself belongs to
 * the caller, who opens it in the press handler.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { ArrowDownSmallIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';

type Props = {
  onPress?: () => void;
  /** What is chosen. */
  children?: ReactNode;
  arrowColor?: string;
  isCenterAlign?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * The content takes all the free width, which pushes the arrow to the end of the row. Centred
 * content also drops its right margin.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  content: { flex: 1, marginRight: 10 },
  centered: { alignItems: 'center', marginRight: 0 },
}));

/** A row that shows what is chosen, and opens the list of choices. */
export function Dropdown({
  children,
  arrowColor = 'black',
  isCenterAlign = false,
  testID = 'dropdown',
  style,
  ...props
}: Props) {
  // Style and test ID are taken out of the props: the caller's style is laid over the row's
  // instead of replacing it, and the test ID gets a default. The remaining props go to the
  // touchable as they are.
  const styles = useStyles();
  return (
    <Touchable
      testID={testID}
      accessibilityRole="button"
      aria-haspopup="dialog"
      {...props}
      style={[styles.row, style]}
    >
      <View style={[styles.content, isCenterAlign && styles.centered]}>{children}</View>
      <ArrowDownSmallIcon fill={arrowColor} />
    </Touchable>
  );
}
