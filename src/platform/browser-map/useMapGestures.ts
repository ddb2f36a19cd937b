import {
  type KeyboardEvent,
  type MouseEvent,
  type PointerEvent,
  type RefObject,
  useEffect,
  useRef,
} from 'react';
import type { Pixel } from './mercator';

/** How far a pointer may move during a press, in pixels. */
const PRESS_REACH = 4;
const WHEEL_ZOOM = 0.004;
/** Pinching a touch pad gives small steps. */
const PINCH_ZOOM = 0.015;
const KEY_STEP = 80;

/** Moves what is under the first pixel to the second, and zooms around it. */
export type Drag = (from: Pixel, to: Pixel, zoomBy?: number) => void;

const arrows: Record<string, [x: number, y: number] | undefined> = {
  ArrowLeft: [KEY_STEP, 0],
  ArrowRight: [-KEY_STEP, 0],
  ArrowUp: [0, KEY_STEP],
  ArrowDown: [0, -KEY_STEP],
};
const zoomKeys: Record<string, number | undefined> = { '+': 1, '=': 1, '-': -1 };

export function toPixel(frame: Element | null, event: { clientX: number; clientY: number }): Pixel {
  const { left = 0, top = 0 } = frame?.getBoundingClientRect() ?? {};
  return { x: event.clientX - left, y: event.clientY - top };
}

/** Drags and zooms the map with pointers, the wheel and the keyboard. */
export function useMapGestures(frame: RefObject<HTMLDivElement | null>, drag: Drag) {
  const pointers = useRef(new Map<number, Pixel>());
  const pressedAt = useRef<Pixel>({ x: 0, y: 0 });
  const hasMoved = useRef(false);

  const getMiddle = (): Pixel => {
    const { clientWidth = 0, clientHeight = 0 } = frame.current ?? {};
    return { x: clientWidth / 2, y: clientHeight / 2 };
  };

  /** The middle of all pointers, and how far they are apart. */
  const measure = () => {
    const [first = { x: 0, y: 0 }, second = first] = pointers.current.values();
    return {
      middle: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
      distance: Math.hypot(first.x - second.x, first.y - second.y),
    };
  };

  const latestDrag = useRef(drag);
  useEffect(() => {
    latestDrag.current = drag;
  });
  useEffect(() => {
    const element = frame.current;
    const zoom = (event: WheelEvent) => {
      event.preventDefault();
      const at = toPixel(element, event);
      latestDrag.current(at, at, -event.deltaY * (event.ctrlKey ? PINCH_ZOOM : WHEEL_ZOOM));
    };
    // React adds passive listeners, which cannot keep the page from scrolling.
    element?.addEventListener('wheel', zoom, { passive: false });
    return () => element?.removeEventListener('wheel', zoom);
  }, [frame]);

  const release = (event: PointerEvent) => pointers.current.delete(event.pointerId);
  return {
    onPointerDown(event: PointerEvent) {
      if (event.button !== 0) return;
      if (event.isPrimary) {
        pointers.current.clear();
        hasMoved.current = false;
        pressedAt.current = toPixel(frame.current, event);
      }
      if (pointers.current.size < 2) pointers.current.set(event.pointerId, toPixel(frame.current, event));
    },
    onPointerMove(event: PointerEvent) {
      if (!pointers.current.has(event.pointerId)) return;
      const before = measure();
      const pixel = toPixel(frame.current, event);
      const { x, y } = pressedAt.current;
      if (!hasMoved.current && Math.hypot(pixel.x - x, pixel.y - y) < PRESS_REACH) return;
      if (!hasMoved.current) {
        hasMoved.current = true;
        // Only now: a captured press would not reach the marker under the pointer.
        frame.current?.setPointerCapture(event.pointerId);
      }
      pointers.current.set(event.pointerId, pixel);
      const { middle, distance } = measure();
      const isPinch = before.distance > 0 && distance > 0;
      drag(before.middle, middle, isPinch ? Math.log2(distance / before.distance) : 0);
    },
    onPointerUp: release,
    onPointerCancel: release,
    onClickCapture(event: MouseEvent) {
      if (hasMoved.current) event.stopPropagation();
    },
    onDoubleClick(event: MouseEvent) {
      drag(toPixel(frame.current, event), toPixel(frame.current, event), 1);
    },
    onKeyDown(event: KeyboardEvent) {
      const middle = getMiddle();
      const [x, y] = arrows[event.key] ?? [0, 0];
      const zoomBy = zoomKeys[event.key] ?? 0;
      if (x === 0 && y === 0 && zoomBy === 0) return;
      event.preventDefault();
      drag(middle, { x: middle.x + x, y: middle.y + y }, zoomBy);
    },
  };
}
