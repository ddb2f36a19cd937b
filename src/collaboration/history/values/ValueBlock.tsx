/*
 * Holds the common look of changed values. `ValueBlock` sets the title and lays out its children,
 * `ValueContainer` draws the coloured box of one value and `ValueText` the text in it. A previous
 * value is marked twice, by the background of its box and by the line through its text, so both
 * need the same `isPrevious`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';

/**
 * The light theme has fixed colours for the two sides, while the dark one uses the palette's red
 * and green at an opacity of 0.3.
 */
const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  title: {
    marginBottom: 4,
    fontWeight: text.small.weight,
    textTransform: 'uppercase',
    color: colors.texts.regentGray,
  },
  values: { flexDirection: 'row', flexWrap: 'wrap' },
  rows: { alignItems: 'flex-start' },
  value: {
    maxWidth: '100%',
    minWidth: 16,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 2,
    marginBottom: 2,
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderRadius: 2,
  },
  previous: {
    backgroundColor: isLightTheme ? Colors.dwRed : withAlpha(colors.solution.red.darker.primary, 0.3),
  },
  current: {
    backgroundColor: isLightTheme ? Colors.dwGreen : withAlpha(colors.solution.green.base.primary, 0.3),
  },
  text: { maxWidth: '100%', fontWeight: '400', color: colors.texts.regular },
  struck: { textDecorationLine: 'line-through' },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '50%',
    height: 1,
    backgroundColor: colors.texts.regular,
  },
}));

/**
 * Left out, it counts as the current value: the box turns green and the text is not struck
 * through.
 */
type Side = {
  /** Whether this is the value before the change. */
  isPrevious?: boolean;
};

/** The backgrounds of what was and what is, for texts that show both in one line. */
export function useValueColors() {
  const styles = useStyles();
  // `previous` is a list of styles and `current` a single one. Both can be passed as a `style` as
  // they are, but not spread as objects.
  return { previous: [styles.previous, styles.struck], current: styles.current };
}

/** The field's title and the boxes of its values: first what was, then what is. */
export function ValueBlock({
  title,
  isColumn = false,
  children,
}: {
  title: string;
  isColumn?: boolean;
  children: ReactNode;
}) {
  const styles = useStyles();
  return (
    <View>
      <ExtraSmallFont style={styles.title}>{title}</ExtraSmallFont>
      <View style={isColumn ? styles.rows : styles.values}>{children}</View>
    </View>
  );
}

/**
 * The caller's `style` comes last, so it can replace the red or green background, as the status
 * pill does.
 */
export function ValueContainer({ isPrevious, style, ...props }: ViewProps & Side) {
  const styles = useStyles();
  return <View {...props} style={[styles.value, isPrevious ? styles.previous : styles.current, style]} />;
}

type ValueTextProps = ComponentProps<typeof SmallFont> & Side & { color?: string };

/**
 * Later styles win: `color` replaces the regular text colour, and `style` can replace both. The
 * text has no background of its own.
 */
export function ValueText({ isPrevious, color, style, ...props }: ValueTextProps) {
  const styles = useStyles();
  return (
    <SmallFont
      {...props}
      style={[styles.text, isPrevious && styles.struck, color ? { color } : null, style]}
    />
  );
}

/** Crosses out a previous value that is drawn, not written. */
export function Line() {
  // Lies over its parent at half the height, so it belongs inside the box that it crosses out. It
  // lets touches through to what is below.
  return <View pointerEvents="none" style={useStyles().line} />;
}
