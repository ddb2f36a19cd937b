import { askBackHandlers } from '@/platform/backButton.web';
import { pageAddress } from '@/platform/pageAddress.web';
import { navigationRef } from './navigationRef';

const isSpareEntry = () => history.state?.isSpare === true;

/**
 * Browsers skip history entries added before the user has interacted with the page, so this waits for a press or a key.
 */
function addSpareEntry(): void {
  if (!isSpareEntry()) history.pushState({ isSpare: true }, '', pageAddress.current);
}

/**
 * Does what Android's back button does: closes the topmost dialog, else runs a back handler, else goes back a screen.
 */
function goBack(): 'stay' | 'leave' {
  if (document.querySelector('[aria-modal=true]')) {
    // From an element, as all keys are: listeners read its name.
    document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
    return 'stay';
  }
  const answer = askBackHandlers();
  if (answer === 'leave') return 'leave';
  if (answer === 'handled') return 'stay';
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return 'leave';
  navigationRef.goBack();
  return 'stay';
}

/**
 * Makes the browser's back button work like the hardware back button of a phone. The page keeps one spare history
 * entry on top: popping it is the press.
 */
export function startBrowserHistory(): () => void {
  pageAddress.show(pageAddress.current);
  const onPop = () => {
    if (isSpareEntry()) return; // The user went forward again.
    if (goBack() === 'leave') history.back();
    else addSpareEntry();
  };
  window.addEventListener('popstate', onPop);
  window.addEventListener('pointerup', addSpareEntry, true);
  window.addEventListener('keydown', addSpareEntry, true);
  return () => {
    window.removeEventListener('popstate', onPop);
    window.removeEventListener('pointerup', addSpareEntry, true);
    window.removeEventListener('keydown', addSpareEntry, true);
  };
}
