type GetScreen = () => string | undefined;

/** The sheet on which something lies, or else the screen. */
function layerOf(target: EventTarget | null, getScreen: GetScreen): Element | string | undefined {
  const sheet = target instanceof Element && target.closest('[role="dialog"], [role="alertdialog"]');
  return sheet || getScreen();
}

/**
 * The first click of a double click may close the sheet or screen that it hits, or open one. The second is not meant for
 * what happens to lie at the same place then, such as "Save" of the form below.
 *
 * @param getScreen returns the key of the current screen
 */
export function ignoreStrayClicks(getScreen: GetScreen): void {
  let pressedLayer: Element | string | undefined;
  document.addEventListener(
    'click',
    (event) => {
      const layer = layerOf(event.target, getScreen);
      if (event.detail > 1 && layer !== pressedLayer) {
        event.preventDefault();
        event.stopPropagation();
      }
      // A third click counts: somebody may go back several screens.
      pressedLayer = layer;
    },
    true,
  );
}
