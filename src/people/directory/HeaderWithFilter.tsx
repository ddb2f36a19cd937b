/*
 * Draws a one-line bar with the text of the current filter and a down arrow, all of it one touch
 * target. It keeps no state: the caller supplies the text and decides in `onPress` what a press
 * does.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * `flexShrink` on the text lets a long filter name give way and be cut to one line instead of
 * pushing the arrow out of the bar. The side padding is 128 on tablets and 16 elsewhere.
 */
const useStyles = makeStyles(({ colors, isLightTheme, isTablet }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    gap: 8,
    paddingHorizontal: isTablet ? 128 : 16,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.08)',
  },
  text: { flexShrink: 1, color: colors.texts.inputText },
}));

/** The bar that shows how the directory is displayed, and changes it. */
export function HeaderWithFilter({ onPress, filterText }: { onPress: () => void; filterText: string }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable testID="directory-filter" onPress={onPress} style={styles.bar}>
      <MediumFont numberOfLines={1} style={styles.text}>
        {filterText}
      </MediumFont>
      <ArrowDownSmallIcon width={10} fill={colors.main.primary} />
    </Touchable>
  );
}
