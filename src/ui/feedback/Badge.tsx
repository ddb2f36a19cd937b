/*
 * Draws a value in a small pressable pill, in two sizes that take the same props. Both start from
 * a themed style, then apply the caller's background and finally its `style`, which therefore
 * wins. They differ in the text colour: the smaller one derives it from the background if none is
 * given, the larger one keeps a themed grey.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { isIOS } from '@/platform/device';
import { Touchable } from '../buttons/Touchable';
import { getTextColorOn } from '../theme/colors';
import { COMPACT_FONT_SCALE, FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont, Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

export type BadgeProps = {
  /**
   * Also becomes part of the test ID: 5 gives `badge5`.
   */
  value: string | number;
  /** Without it, the text is readable on the background. */
  color?: string;
  backgroundColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * The sizes are minimums, so a longer value widens the pill instead of being cut off. On iOS the
 * text of the small badge is shifted by 1 to the right and down.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  badge: {
    minWidth: 20,
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 50,
    backgroundColor: isLightTheme ? colors.container.porcelain : ColorsMaterialPalette.grey[650],
  },
  value: { paddingHorizontal: 4, ...(isIOS && { left: 1, top: 1 }) },
  medium: {
    minWidth: 24,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.container.porcelain,
  },
  mediumValue: { paddingHorizontal: 8, fontWeight: '600', color: colors.icon.darkGrey },
}));

/** A count beside a tab, a row or a header. */
export function Badge({ value, color, backgroundColor, onPress, style }: BadgeProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // Contrast is worked out only for a background that the caller passes; the themed one gets the
  // theme's own text colour. An explicit `color` overrides both.
  const ownColor = backgroundColor
    ? getTextColorOn(backgroundColor)
    : colors.materialColorPalette.colorOnBackground;
  return (
    <Touchable
      testID={`badge${value}`}
      onPress={onPress}
      style={[styles.badge, backgroundColor ? { backgroundColor } : null, style]}
    >
      <Typography
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        fontSize={FontSize.S}
        lineHeight={16}
        fontWeight={700}
        color={color ?? ownColor}
        style={styles.value}
      >
        {value}
      </Typography>
    </Touchable>
  );
}

/**
 * The text colour does not follow `backgroundColor` here, so a caller that changes the background
 * has to pick a matching `color` too.
 */
export function BadgeMedium({ value, color, backgroundColor, onPress, style }: BadgeProps) {
  const styles = useStyles();
  return (
    <Touchable
      testID={`badge${value}`}
      onPress={onPress}
      style={[styles.medium, backgroundColor ? { backgroundColor } : null, style]}
    >
      <SmallFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        style={[styles.mediumValue, color ? { color } : null]}
      >
        {value}
      </SmallFont>
    </Touchable>
  );
}
