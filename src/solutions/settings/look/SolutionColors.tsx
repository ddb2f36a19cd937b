/*
 * Shows the available colours as a grid of radio buttons, four in a row. The selected one comes
 * from the draft in PreviewContext, and a tap writes the new colour back there, which moves the
 * ring and recolours the sheet. The list's offset goes into the shared scroll value that collapses
 * the preview.
 */
import { memo } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { usePreview } from './PreviewContext';
import { reportScroll } from './reportScroll';
import { COLOR_SCHEMA } from './solutionColorSchema';

const COLUMNS = 4;
const scaleFor = (isTablet: boolean) => (isTablet ? 1.25 : 1);

const useStyles = makeStyles(({ colors, isTablet }) => {
  const scale = scaleFor(isTablet);
  // The grid is exactly four cells wide, 328 on a phone and 410 on a tablet, so it wraps after
  // every fourth colour. With its margins a row takes 82 + 16 = 98 on a phone, which makes the
  // padding at the bottom 196.
  const cell = 82 * scale;
  return {
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignSelf: 'center',
      width: cell * COLUMNS,
      paddingVertical: 8,
      // Two empty rows, so that the list can always scroll far enough to collapse the preview.
      paddingBottom: 2 * (cell + 16),
    },
    cell: { width: cell, height: cell, marginVertical: 8, alignItems: 'center', justifyContent: 'center' },
    circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 50 * scale },
    pressed: { opacity: 0.7 },
    ring: {
      width: 70 * scale,
      height: 70 * scale,
      borderRadius: 35 * scale,
      borderWidth: 4,
      borderColor: colors.main.light,
    },
  };
});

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
  /**
   * Takes the key as well, so the context's update function can be passed on unchanged instead of
   * a new closure for each item.
   */
  onPress: (key: 'logo_color', color: string) => void;
}

/**
 * After a tap, only the item that loses the selection and the one that gains it get different
 * props.
 */
const ItemColor = memo(function ItemColor({ color, selected, onPress }: ItemProps) {
  const styles = useStyles();
  const scale = scaleFor(useIsTablet());
  // Used for drawing only. The draft receives the unadapted colour, which is also what the
  // selection is compared with.
  const { adaptiveSolutionColor } = useColorDarkMode(color);
  // Both sizes fit in the fixed cell of 82, so selecting a colour moves none of its neighbours.
  // The ring of 70 leaves a rim of 5 in the selected circle of 80.
  const size = (selected ? 80 : 76) * scale;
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
