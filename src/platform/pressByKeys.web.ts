const pressedBySpaceBar = new Set<string | null>(['checkbox', 'menuitem', 'radio', 'switch', 'tab']);

/** Under a busy veil touches reach nothing. A key would press again what the member is waiting for. */
function isPressUnderVeil(key: string, target: HTMLElement): boolean {
  const isWriting = target.matches(key === 'Enter' ? 'textarea' : 'input, textarea');
  if (!['Enter', ' '].includes(key) || isWriting) return false;
  const veils = [...document.querySelectorAll('[aria-busy=true]')];
  return veils.some((veil) => veil.parentElement?.contains(target));
}

/**
 * Fills gaps of the toolkit: the space bar presses nothing but its buttons, and scrolls the page instead, and no key
 * at all opens its links.
 */
export function pressByKeys(): void {
  const handleKey = (event: KeyboardEvent) => {
    const { target, key, type } = event;
    if (!(target instanceof HTMLElement)) return;
    if (type === 'keydown' && isPressUnderVeil(key, target)) {
      event.preventDefault();
      event.stopPropagation();
      return;
    }
    // The browser's own check boxes and links know their keys.
    if (target.matches('input, [href]')) return;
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
