/*
 * Shows one number of a countdown in a coloured box with its label below. It keeps no state: the
 * caller passes a new value at each tick, and formatUnitValue turns it into text.
 */
import { View } from 'react-native';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, ExtraLargeFont } from '@/ui/theme/typography';
import { formatUnitValue } from './countdown';

interface Props {
  label: string;
  value: number;
  color: string;
  /** How many digits there are at least. */
  pads?: number;
  userLocale?: string;
  /** Whether the colour is a light tint, on which white figures would be hard to read. */
  isColorWashed?: boolean;
}

/**
 * Tabular figures are equally wide, so the number does not jitter while it counts. The box has
 * only minimum sizes and grows for a longer value such as "1,234".
 */
const useStyles = makeStyles(({ colors }) => ({
  unit: { alignItems: 'center', gap: 4 },
  box: {
    minWidth: 52,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 8,
  },
  value: { color: colors.main.light, fontVariant: ['tabular-nums'] },
  dark: { color: colors.main.dark },
  label: { color: colors.texts.darkBlue },
}));

/**
 * Without pads, formatUnitValue falls back to two digits, so 7 becomes "07". The dark text style
 * comes after the light one in the style array and therefore wins.
 */
export function CountdownUnit({ label, value, color, pads, userLocale, isColorWashed = false }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.unit}>
      <View style={[styles.box, { backgroundColor: color }]}>
        <ExtraLargeFont
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          style={[styles.value, isColorWashed && styles.dark]}
        >
          {formatUnitValue(value, userLocale, pads)}
        </ExtraLargeFont>
      </View>
      <ExtraSmallFont style={styles.label}>{label}</ExtraSmallFont>
    </View>
  );
}
