import { StyleSheet, View } from 'react-native';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useIsTablet } from '@/ui/hooks/useIsTablet';

/** Placeholder bars for the applications' names. */
export function ApplicationsSkeleton() {
  const isTablet = useIsTablet();
  return (
    <View style={styles.row}>
      {Array.from({ length: isTablet ? 5 : 2 }, (_, index) => (
        <View key={index} style={styles.bar}>
          <RectangleSkeleton count={1} height={25} marginBottom={0} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, overflow: 'hidden' },
  bar: { width: 130 },
});
