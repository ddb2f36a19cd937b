const LINE_HEIGHT = 16;

const canScroll = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

/** The strip without a scroll bar under the pointer, unless something there scrolls up and down. */
function findStrip(target: EventTarget | null): Element | undefined {
  let strip: Element | undefined;
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    const { overflowX, overflowY, scrollbarWidth } = getComputedStyle(element);
    if (canScroll(overflowY) && element.scrollHeight > element.clientHeight) return undefined;
    const isStrip = scrollbarWidth === 'none' && canScroll(overflowX);
    if (isStrip && element.scrollWidth > element.clientWidth) strip ??= element;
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
