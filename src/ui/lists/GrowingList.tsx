import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useIsNearScreen } from '@/platform/useIsNearScreen';
import { useLatest } from '@/utils/useLatest';

/** Hardly any value has more entries. */
const STEP = 100;

interface Props {
  children: readonly ReactNode[];
  step?: number;
}

/**
 * Mounts the entries of a value in steps, each when the last one comes into sight. A member can store any number of
 * them: 20,000 addresses would freeze the table and the record for all others.
 */
export function GrowingList({ children, step = STEP }: Props) {
  const { count, end } = useGrowthByScrolling(children.length, step);
  return (
    <>
      {children.slice(0, count)}
      {end}
    </>
  );
}

/** Each step is larger than the last one, or a member who scrolls straight to the end would wait for many. */
const GROWTH = 1.5;

/** How many entries to mount, and what to render below them while some are missing: an empty view of this height. */
export function useGrowthByScrolling(
  total: number,
  step: number,
  heightOf?: (missing: number, mounted: number) => number,
) {
  const [count, setCount] = useState(step);
  const height = heightOf?.(total - count, count) || 1;
  const end =
    count < total ? (
      <ListEnd key={`end-${count}`} height={height} onNear={() => setCount(Math.ceil(count * GROWTH))} />
    ) : undefined;
  return { count, end };
}

function ListEnd({ height, onNear }: { height: number; onNear: () => void }) {
  const { ref, isNear } = useIsNearScreen();
  const grow = useLatest(onNear);
  useEffect(() => {
    if (isNear) grow.current();
  }, [isNear, grow]);
  return <View ref={ref} collapsable={false} style={{ width: 1, height }} />;
}
