/** The sheet or page on which something lies. */
function layerOf(target: EventTarget | null): Element | null {
  return target instanceof Element ? target.closest('[role="dialog"], [role="alertdialog"]') : null;
}

/**
 * The first click of a double click may close the sheet that it hits, or open one. The second belongs to the same sheet: it
 * must not press what happens to lie at the same place, such as "Save" of the form below.
 */
export function keepDoubleClicks(): void {
  let pressedLayer: Element | null = null;
  document.addEventListener(
    'click',
    (event) => {
      const layer = layerOf(event.target);
      if (event.detail > 1 && layer !== pressedLayer) {
        event.preventDefault();
        event.stopPropagation();
      } else {
        pressedLayer = layer;
      }
    },
    true,
  );
}
