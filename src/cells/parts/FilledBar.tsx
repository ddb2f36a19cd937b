import { type StyleProp, View, type ViewStyle } from 'react-native';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { GradientFill } from './GradientFill';
import type { BarColor } from './progressSizes';

type Props = {
  /** From 0 to 1. */
  share: number;
  color: BarColor;
  height: number;
  isBordered?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  bar: {
    borderRadius: 4,
    overflow: 'hidden',
    // Fainter in the dark theme, where plain grey would be brighter than the filled part.
    backgroundColor: withAlpha(colors.progress.backgroundDark, isLightTheme ? 1 : 0.25),
  },
  bordered: { borderWidth: 2, backgroundColor: isLightTheme ? colors.main.light : 'transparent' },
  filled: { height: '100%', overflow: 'hidden' },
  gradient: { height: '100%' },
}));

/** A progress bar. A gradient spans the whole bar, so the filled part shows only its start. */
export function FilledBar({ share, color, height, isBordered = false, style, testID }: Props) {
  const styles = useStyles();
  const filled = Math.min(Math.max(share || 0, 0), 1);
  const isPlain = typeof color === 'string';
  return (
    <View
      style={[
        styles.bar,
        { height },
        isBordered && isPlain && [styles.bordered, { borderColor: color }],
        style,
      ]}
    >
      <View
        testID={testID}
        style={[styles.filled, { width: `${filled * 100}%` }, isPlain && { backgroundColor: color }]}
      >
        {isPlain || filled === 0 ? null : (
          <View testID={`${testID}-gradient`} style={[styles.gradient, { width: `${100 / filled}%` }]}>
            <GradientFill colors={color} />
          </View>
        )}
      </View>
    </View>
  );
}
