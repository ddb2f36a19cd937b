import { memo } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { isTablet } from '@/platform/device';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { usePreview } from './PreviewContext';
import { reportScroll } from './reportScroll';
import { COLOR_SCHEMA } from './solutionColorSchema';

const SCALE = isTablet ? 1.25 : 1;
const CELL = 82 * SCALE;
const COLUMNS = 4;
/** Two empty rows, so that the list can always scroll far enough to collapse the preview. */
const BOTTOM_SPACE = 2 * (CELL + 16);

const useStyles = makeStyles(({ colors }) => ({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    width: CELL * COLUMNS,
    paddingVertical: 8,
    paddingBottom: BOTTOM_SPACE,
  },
  cell: { width: CELL, height: CELL, marginVertical: 8, alignItems: 'center', justifyContent: 'center' },
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 50 * SCALE },
  pressed: { opacity: 0.7 },
  ring: {
    width: 70 * SCALE,
    height: 70 * SCALE,
    borderRadius: 35 * SCALE,
    borderWidth: 4,
    borderColor: colors.main.light,
  },
}));

export function SolutionColors({ scrollRef }: { scrollRef: Animated.Value }) {
  const styles = useStyles();
  const { tempSolution, onUpdateTempSolution } = usePreview();
  return (
    <Animated.ScrollView
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={reportScroll(scrollRef)}
    >
      <View accessibilityRole="radiogroup" style={styles.grid}>
        {COLOR_SCHEMA.map((color) => (
          <ItemColor
            key={color}
            color={color}
            selected={color === tempSolution.logo_color}
            onPress={onUpdateTempSolution}
          />
        ))}
      </View>
    </Animated.ScrollView>
  );
}

interface ItemProps {
  color: string;
  selected: boolean;
  onPress: (key: 'logo_color', color: string) => void;
}

const ItemColor = memo(function ItemColor({ color, selected, onPress }: ItemProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useColorDarkMode(color);
  const size = (selected ? 80 : 76) * SCALE;
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={color}
      aria-checked={selected}
      onPress={() => onPress('logo_color', color)}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      <View style={[styles.circle, { width: size, height: size, backgroundColor: adaptiveSolutionColor }]}>
        {selected ? <View testID={`item-selected-${color}`} style={styles.ring} /> : null}
      </View>
    </Pressable>
  );
});
