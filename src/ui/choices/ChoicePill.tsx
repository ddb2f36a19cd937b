/*
 * Draws a choice's label on its colour, with a text colour picked to suit it; without a colour,
 * both background and text keep their defaults.
 */
import { View } from 'react-native';
import { getTextColorOn, textShouldBeDarker } from '../theme/colors';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

/**
 * A null, missing or empty `color` gives a plain pill without a border.
 */
type Props = { label: string; color?: string | null; testID?: string };

const useStyles = makeStyles(({ colors }) => ({
  pill: { flex: 1, minHeight: 36, justifyContent: 'center', paddingHorizontal: 16, borderRadius: 18 },
  // A border, because pale pills are hardly visible on the page.
  palePill: { borderWidth: 1, borderColor: colors.border.mercury },
}));

/** A choice as a full-width pill in its colour. */
export function ChoicePill({ label, color, testID }: Props) {
  const styles = useStyles();
  // Colours that call for dark text are the pale ones, so the same test decides on the border. The
  // check for a colour comes first, because there is nothing to judge without one.
  const isPale = !!color && textShouldBeDarker(color);
  return (
    <View style={[styles.pill, color ? { backgroundColor: color } : null, isPale && styles.palePill]}>
      <MediumFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        testID={testID}
        numberOfLines={1}
        style={color ? { color: getTextColorOn(color) } : null}
      >
        {label}
      </MediumFont>
    </View>
  );
}
