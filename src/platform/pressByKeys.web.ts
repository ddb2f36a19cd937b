const pressedBySpaceBar = new Set<string | null>(['checkbox', 'menuitem', 'radio', 'switch', 'tab']);

/**
 * Fills two gaps of the toolkit: the space bar presses nothing but its buttons, and scrolls the page instead,
 * and no key at all opens its links.
 */
export function pressByKeys(): void {
  const handleKey = (event: KeyboardEvent) => {
    const { target, key, type } = event;
    // The browser's own check boxes and links know their keys.
    if (!(target instanceof HTMLElement) || target.matches('input, [href]')) return;
    const role = target.getAttribute('role');
    if (key === ' ' && pressedBySpaceBar.has(role)) {
      event.preventDefault();
      event.stopPropagation();
      target.dispatchEvent(new KeyboardEvent(type, { key: 'Enter', bubbles: true, cancelable: true }));
    } else if (key === 'Enter' && type === 'keydown' && role === 'link') {
      target.click();
    }
  };
  document.addEventListener('keydown', handleKey, true);
  document.addEventListener('keyup', handleKey, true);
}
