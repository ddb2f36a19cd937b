import { askBackHandlers } from '@/platform/backButton.web';
import { navigationRef } from './navigationRef';

const isSpareEntry = () => history.state?.isSpare === true;

/** Browsers skip entries that a page adds before it was touched, so this waits for a press or a key. */
function addSpareEntry(): void {
  if (!isSpareEntry()) history.pushState({ isSpare: true }, '', '/');
}

/** What Android's back key does: the topmost dialog closes, else a handler answers, else the screen before opens. */
function goBack(): 'stay' | 'leave' {
  if (document.querySelector('[aria-modal=true]')) {
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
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
 * Gives the browser's back button the work of a phone's back key. The page keeps one entry more than it needs:
 * leaving that entry is the press. The address bar stays at "/", so that no token of a link remains in it.
 */
export function startBrowserHistory(): () => void {
  history.replaceState(history.state, '', '/');
  const onPop = () => {
    if (isSpareEntry()) return; // Forward again.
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
