const LINE_HEIGHT = 16;

const hasRoom = (overflow: string, content: number, size: number) =>
  (overflow === 'auto' || overflow === 'scroll') && content > size;

/** The strip without a scroll bar under the pointer, unless something there scrolls up and down. */
function findStrip(target: EventTarget | null): Element | undefined {
  let strip: Element | undefined;
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    const { overflowX, overflowY, scrollbarWidth } = getComputedStyle(element);
    if (hasRoom(overflowY, element.scrollHeight, element.clientHeight)) return undefined;
    if (scrollbarWidth === 'none' && hasRoom(overflowX, element.scrollWidth, element.clientWidth))
      strip ??= element;
  }
  return strip;
}

/** Lets the wheel of a mouse move strips sideways, such as the column titles of an empty table: nothing else could. */
export function scrollByWheel(): void {
  document.addEventListener(
    'wheel',
    ({ target, deltaX, deltaY, deltaMode, ctrlKey, shiftKey }) => {
      // These scroll sideways or zoom already.
      if (deltaX !== 0 || ctrlKey || shiftKey) return;
      const strip = findStrip(target);
      if (strip) strip.scrollLeft += deltaMode === WheelEvent.DOM_DELTA_LINE ? deltaY * LINE_HEIGHT : deltaY;
    },
    { passive: true },
  );
}
