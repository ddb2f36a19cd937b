import { FlashList as RecyclingList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type Ref, Suspense, use, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';

export type { FlashListRef };

/** Without size while the list is hidden. */
const sensorStyle = { position: 'absolute', width: 1, height: 1, pointerEvents: 'none' } as const;

/**
 * The screens below the open one are hidden (`display: none`). There, all rows measure zero, so the list would mount every
 * one of them to fill itself. Suspended, it stays as it is until it is shown again.
 */
export function FlashList<Item>({
  ref: list,
  ...props
}: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) {
  const sensor = useRef<HTMLDivElement>(null);
  const [isHidden, setIsHidden] = useState(false);
  const [update] = useState(() => () => setIsHidden(sensor.current!.getClientRects().length === 0));
  // The render that hides the screen may be one of the list, too.
  // oxlint-disable-next-line react/exhaustive-deps
  useLayoutEffect(update);
  useLayoutEffect(() => {
    // At once, before the list itself is told of its new size.
    const observer = new ResizeObserver(() => flushSync(update));
    observer.observe(sensor.current!);
    return () => observer.disconnect();
  }, [update]);
  return (
    <>
      <div ref={sensor} aria-hidden style={sensorStyle} />
      <Suspense>
        <Suspended isSuspended={isHidden}>
          <RecyclingList {...props} ref={list} />
        </Suspended>
      </Suspense>
    </>
  );
}

const never = new Promise<never>(() => {});

function Suspended({ isSuspended, children }: { isSuspended: boolean; children: ReactNode }) {
  if (isSuspended) use(never);
  return children;
}
