import { holdPage } from '@/platform/holdPage';

/** Whether each of them is in a sheet of which its screen knows nothing. */
const held = new Map<() => void, boolean>();

/**
 * Call this while the member has entered something that is not saved. Until the returned function is called, the
 * browser asks before the page is reloaded, and a member whose session expires comes back to it: see `resumeWork`.
 */
export function holdWork(isInSheet = false): () => void {
  const release = holdPage();
  held.set(release, isInSheet);
  return () => {
    held.delete(release);
    release();
  };
}

export function hasUnsavedWork(): boolean {
  return held.size > 0;
}

/** Whether a link has to ask before it closes everything: screens with changes ask themselves, sheets do not. */
export function hasWorkInSheets(): boolean {
  return [...held.values()].includes(true);
}
