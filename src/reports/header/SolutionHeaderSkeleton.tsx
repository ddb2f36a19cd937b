/*
 * Holds the place of the header's row with one bar, 30 high and centred in the same height of 44.
 */
import { StyleSheet, View } from 'react-native';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';

const styles = StyleSheet.create({ row: { height: 44, paddingHorizontal: 16, justifyContent: 'center' } });

export function SolutionHeaderSkeleton() {
  return (
    <View style={styles.row}>
      <RectangleSkeleton count={1} height={30} marginBottom={0} />
    </View>
  );
}
