/*
 * Draws a ring that gains a dot and a coloured border when selected. `SelectionMark` decides
 * whether it is a plain view or a button that takes presses, and is a plain view unless `disabled`
 * is false.
 */
import { View } from 'react-native';
import { isWhiteColor } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { SelectionMark, type SelectionMarkProps } from './SelectionMark';

/**
 * The ring's 20 less 2 of border and 2 of padding on each side leaves 12 for the dot, so its
 * radius of 6 makes a full circle.
 */
const useStyles = makeStyles(({ isLightTheme }) => ({
  ring: {
    width: 20,
    height: 20,
    padding: 2,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: isLightTheme ? '#C7C8C9' : '#C7C8C94D',
  },
  dot: { flex: 1, borderRadius: 6 },
}));

/** The radio button of a single-choice list. */
export function RoundBox(props: SelectionMarkProps) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  // White would vanish on a light ground, so the light theme replaces it with grey; the dark theme
  // keeps it.
  const isUnseen = isLightTheme && isWhiteColor(props.color);
  const color = (!isUnseen && props.color) || colors.icon.lightGrey;
  return (
    <SelectionMark {...props} role="radio" style={[styles.ring, props.selected && { borderColor: color }]}>
      {props.selected ? (
        <View testID={`${props.testID ?? ''}-content`} style={[styles.dot, { backgroundColor: color }]} />
      ) : null}
    </SelectionMark>
  );
}
