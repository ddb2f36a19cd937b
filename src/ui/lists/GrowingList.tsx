import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsNearScreen } from '@/platform/useIsNearScreen';
import { useLatest } from '@/utils/useLatest';

/** Hardly any value has more entries. */
const STEP = 100;

const styles = StyleSheet.create({ end: { width: 1, height: 1 } });

/**
 * Mounts the entries of a value in steps, each when the last one comes into sight. A member can store any number of
 * them: 20,000 addresses would freeze the table and the record for all others.
 */
export function GrowingList({ children }: { children: readonly ReactNode[] }) {
  const [count, setCount] = useState(STEP);
  if (children.length <= count) return children;
  return (
    <>
      {children.slice(0, count)}
      <ListEnd key={`end-${count}`} onNear={() => setCount(count + STEP)} />
    </>
  );
}

function ListEnd({ onNear }: { onNear: () => void }) {
  const { ref, isNear } = useIsNearScreen();
  const grow = useLatest(onNear);
  useEffect(() => {
    if (isNear) grow.current();
  }, [isNear, grow]);
  return <View ref={ref} collapsable={false} style={styles.end} />;
}
