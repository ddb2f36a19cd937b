/*
 * Draws a count in a rounded badge that grows with its number.
 */
import { StyleSheet, View } from 'react-native';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { SmallFont } from '@/ui/theme/typography';

type Props = { count?: number; width: number; height: number; background?: string; countColor?: string };

const styles = StyleSheet.create({
  circle: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
});

/**
 * The width is a minimum: at 20 by 20 the radius is 10 and a short count sits in a circle, while a
 * longer one stretches it into a pill. A missing count shows as 0.
 */
export function CircleCount({ count = 0, width, height, background, countColor }: Props) {
  return (
    <View
      style={[
        styles.circle,
        { minWidth: width, height, borderRadius: width / 2, backgroundColor: background },
      ]}
    >
      <SmallFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        testID={`add-signature-arrow${count}`}
        style={countColor ? { color: countColor } : null}
      >
        {count}
      </SmallFont>
    </View>
  );
}
