/*
 * Shows a title on one line in a rounded chip, 36 high or 24 with `onGrid`. The chip can shrink
 * within a row, which cuts off a long title.
 */
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

type Props = {
  title: string;
  /** The compact style for cells. */
  onGrid?: boolean;
  testID?: string;
};

/**
 * `onGrid` overrides only the height, so it must stay after `chip` in the style array.
 */
const useStyles = makeStyles(({ colors }) => ({
  chip: {
    flexShrink: 1,
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: Colors.linkedRecordFieldColor,
  },
  onGrid: { height: 24 },
  title: { color: colors.main.dark },
}));

/** The title of a linked record as a chip. */
export function LinkedStandardDisplay({ title, onGrid = false, testID }: Props) {
  const styles = useStyles();
  return (
    <View testID={testID} style={[styles.chip, onGrid && styles.onGrid]}>
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.title}>
        {title}
      </SmallFont>
    </View>
  );
}
