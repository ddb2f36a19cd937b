import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/utils/useLatest';
import { DRAG_DELAY, type DragAreaProps } from './DragArea.types';

/** How far the mouse moves before a press becomes a drag, and how far a resting finger may move. */
const TOLERANCE = 6;

const styles = StyleSheet.create({ area: { flex: 1, minHeight: 0, userSelect: 'none' } });

type Spot = Pick<MouseEvent, 'clientX' | 'clientY'>;

function isFar(from: Spot, to: Spot): boolean {
  return Math.hypot(to.clientX - from.clientX, to.clientY - from.clientY) > TOLERANCE;
}

/** The browser fires a click after a drag with the mouse, which would open the card. */
function ignoreNextClick() {
  const ignore = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  window.addEventListener('click', ignore, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', ignore, true));
}

export function DragArea({ isEnabled, children, ...handlers }: DragAreaProps) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const latest = useLatest(handlers);

  useEffect(() => {
    const element = area.current as unknown as HTMLElement | null;
    if (!isEnabled || !element) return undefined;
    // Ends with the press or touch.
    let press: AbortController | undefined;
    let isDragging = false;

    const toPoint = ({ clientX, clientY }: Spot) => {
      const { left, top } = element.getBoundingClientRect();
      return { x: clientX - left, y: clientY - top };
    };
    const end = (isDropped: boolean) => {
      press?.abort();
      press = undefined;
      if (!isDragging) return;
      isDragging = false;
      if (isDropped) latest.current.onDrop();
      else latest.current.onCancel();
    };
    const begin = (spot: Spot) => {
      isDragging = latest.current.onStart(toPoint(spot));
      if (!isDragging) end(false);
    };
    const startPress = () => {
      end(false);
      press = new AbortController();
      const { signal } = press;
      const cancelByKey = (event: KeyboardEvent) => {
        if (event.key !== 'Escape' || !isDragging) return;
        // Nothing else may close.
        event.stopPropagation();
        end(false);
        window.addEventListener('pointerup', ignoreNextClick, { once: true });
      };
      window.addEventListener('keydown', cancelByKey, { signal, capture: true });
      window.addEventListener('blur', () => end(false), { signal });
      return signal;
    };

    const pressMouse = (from: PointerEvent) => {
      if (from.pointerType === 'touch' || from.button !== 0) return;
      const signal = startPress();
      const move = (event: PointerEvent) => {
        if (!isDragging && isFar(from, event)) begin(from);
        if (isDragging) latest.current.onMove(toPoint(event));
      };
      const release = () => {
        if (isDragging) ignoreNextClick();
        end(true);
      };
      window.addEventListener('pointermove', move, { signal });
      window.addEventListener('pointerup', release, { signal });
      window.addEventListener('pointercancel', () => end(false), { signal });
    };

    const touch = (event: TouchEvent) => {
      const from = event.touches[0]!;
      if (event.touches.length > 1) return end(false);
      const signal = startPress();
      const timer = setTimeout(() => begin(from), DRAG_DELAY);
      signal.addEventListener('abort', () => clearTimeout(timer));
      const move = (moved: TouchEvent) => {
        const to = moved.touches[0]!;
        if (isDragging) {
          // Otherwise the browser scrolls.
          moved.preventDefault();
          latest.current.onMove(toPoint(to));
        } else if (isFar(from, to)) end(false);
      };
      const release = (released: TouchEvent) => {
        if (isDragging) released.preventDefault();
        end(true);
      };
      // The card may be scrolled out of the page during the drag: its events do not reach the area any more then.
      const target = event.target!;
      target.addEventListener('touchmove', move as EventListener, { signal, passive: false });
      target.addEventListener('touchend', release as EventListener, { signal });
      target.addEventListener('touchcancel', () => end(false), { signal });
      return undefined;
    };

    const listeners = new AbortController();
    const { signal } = listeners;
    element.addEventListener('pointerdown', pressMouse, { signal });
    element.addEventListener('touchstart', touch, { signal, passive: true });
    // Browsers ask before they scroll only where such a listener was before the touch.
    element.addEventListener('touchmove', () => {}, { signal, passive: false });
    // Browsers would drag links and images, and open a menu for a long touch.
    element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
    element.addEventListener('contextmenu', (event) => press && event.preventDefault(), { signal });
    return () => {
      end(false);
      listeners.abort();
    };
  }, [isEnabled, latest]);

  return (
    <View ref={area} style={styles.area}>
      {children}
    </View>
  );
}
