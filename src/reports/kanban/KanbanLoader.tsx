import { View } from 'react-native';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { makeStyles } from '@/ui/theme/makeStyles';

const GAP = 8;

const useStyles = makeStyles(({ colors }) => ({
  cover: {
    position: 'absolute',
    inset: 0,
    zIndex: 4,
    flexDirection: 'row',
    gap: GAP,
    overflow: 'hidden',
    paddingTop: GAP,
    paddingLeft: GAP,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
}));

/** The loading state of a board. */
export function KanbanLoader({ width }: { width: number }) {
  const styles = useStyles();
  const columnCount = useIsTablet() ? 3 : 2;
  return (
    <View style={styles.cover}>
      {Array.from({ length: columnCount }, (_, index) => (
        <View key={index} style={{ width }}>
          <RectangleSkeleton count={1} height={30} marginBottom={12} />
          <RectangleSkeleton count={3} height={1.5 * width} marginBottom={GAP} />
        </View>
      ))}
    </View>
  );
}
