import { memo } from 'react';
import { View } from 'react-native';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';

/** The loading state of the rows. */
export const GridSkeleton = memo(function GridSkeleton() {
  return (
    <View style={{ padding: 16 }}>
      <RectangleSkeleton count={1} height={30} marginBottom={10} />
      <RectangleSkeleton count={9} height={50} />
    </View>
  );
});
