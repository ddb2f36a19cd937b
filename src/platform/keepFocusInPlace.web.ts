interface Press {
  button: Element;
  /** The sheet around it, or else the page. */
  layer: Element;
  /** The position of the button among those of the layer. */
  position: number;
}

/** Until something that takes the place of the button has taken the focus itself. */
const TIME_TO_TAKE_FOCUS = 50;

const findLayer = (element: Element) => element.closest('[aria-modal=true], [role=region]');

/** Without text fields: they would open the keyboard of a phone. */
const getButtons = (layer: Element) =>
  [...layer.querySelectorAll<HTMLElement>('button:enabled, a[href], [tabindex="0"]')].filter(
    (element) => !element.matches('input, textarea, [contenteditable=true]'),
  );

/**
 * Browsers lose the focus together with the button that has it, and the keyboard starts again at the top. When a button
 * disappears that was pressed by a key, for example with the tag that it removes, this focuses the one that has taken its
 * place.
 */
export function keepFocusInPlace(): void {
  let presses: Press[] = [];
  let successor: HTMLElement | undefined;
  let timer: ReturnType<typeof setTimeout>;

  const moveOn = () => {
    if (document.activeElement !== document.body) return;
    // A question may have come before the button disappeared: its layer has gone, and the one below counts.
    presses = presses.filter(({ layer }) => layer.isConnected);
    const last = presses.at(-1);
    if (!last || last.button.isConnected || last.layer.closest('[aria-hidden=true]')) return;
    presses.pop();
    const buttons = getButtons(last.layer);
    successor = buttons[last.position] ?? buttons.at(-1);
    successor?.focus({ preventScroll: true });
  };
  // A key that is held down would remove one entry after the other.
  document.addEventListener(
    'keydown',
    (event) => {
      if (!event.repeat || event.target !== successor) return;
      event.preventDefault();
      event.stopPropagation();
    },
    true,
  );
  document.addEventListener(
    'click',
    ({ target }) => {
      const layer = target instanceof Element && findLayer(target);
      if (!layer) return;
      presses = presses.filter((press) => press.layer !== layer);
      const button = document.activeElement as HTMLElement;
      // After a click, nobody would see that the space bar no longer scrolls but removes the next entry.
      if (!button.matches(':focus-visible')) return;
      const position = getButtons(layer).indexOf(button);
      if (position >= 0) presses.push({ button, layer, position });
    },
    true,
  );
  new MutationObserver(() => {
    if (presses.length === 0 || document.activeElement !== document.body) return;
    clearTimeout(timer);
    timer = setTimeout(moveOn, TIME_TO_TAKE_FOCUS);
  }).observe(document.body, { childList: true, subtree: true });
}
