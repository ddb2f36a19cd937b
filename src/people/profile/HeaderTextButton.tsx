/*
 * Draws a short text as a header button and calls the given handler when it is pressed.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

type Props = { title: string; onPress: () => void };

const useStyles = makeStyles(({ colors }) => ({
  button: { marginRight: 10 },
  title: { fontWeight: '700', color: colors.main.light },
}));

/** The button at the right of a profile screen's header. */
export function HeaderTextButton({ title, onPress }: Props) {
  const styles = useStyles();
  // The hit slop lets touches count up to 12 outside the text, and the capped font scale keeps
  // large system fonts from outgrowing the header.
  return (
    <Touchable testID="header-save" hitSlop={12} onPress={onPress} style={styles.button}>
      <MediumFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.title}>
        {title}
      </MediumFont>
    </Touchable>
  );
}
