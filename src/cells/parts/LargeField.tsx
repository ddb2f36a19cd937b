/*
 * Draws a status value as a centred bar, 32 high, with an optional error line below. A `color`
 * replaces the theme's tag background and also goes to `useTitleColor` for the label; null and an
 * empty string leave the theme's background in place.
 */
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useTitleColor } from './useTitleColor';

type Props = {
  value: string;
  color?: string | null;
  error?: string;
  /**
   * Only drops the press handler; the bar looks the same as an enabled one.
   */
  disabled?: boolean;
  onPress?: () => void;
};

/**
 * The height is fixed, so the label limits its font scaling to stay within the bar.
 */
const useStyles = makeStyles(({ colors, accents }) => ({
  bar: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: colors.container.fieldTag,
  },
  label: { lineHeight: 16 },
  error: { marginTop: 4, color: accents.error },
}));

/** A status as a full-width bar in the record form. */
export function LargeField({ value, color, error, disabled = false, onPress }: Props) {
  const styles = useStyles();
  const { titleColor } = useTitleColor({ color });
  return (
    <View>
      <Touchable
        onPress={disabled ? undefined : onPress}
        style={[styles.bar, color ? { backgroundColor: color } : null]}
      >
        <SmallFont
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          testID="status-default-text"
          numberOfLines={1}
          style={[styles.label, { color: titleColor }]}
        >
          {value}
        </SmallFont>
      </Touchable>
      {error ? <ExtraSmallFont style={styles.error}>{error}</ExtraSmallFont> : null}
    </View>
  );
}
