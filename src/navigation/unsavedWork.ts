import { holdPage } from '@/platform/holdPage';

const held = new Set<() => void>();

/**
 * Call this while the member has entered something that is not saved. Until the returned function is called, the
 * browser asks before the page is reloaded, and a member whose session expires comes back to it: see `resumeWork`.
 */
export function holdWork(): () => void {
  const release = holdPage();
  held.add(release);
  return () => {
    held.delete(release);
    release();
  };
}

export function hasUnsavedWork(): boolean {
  return held.size > 0;
}

let changedSheets = 0;

/**
 * Call this while a sheet has changes of which its screen knows nothing. Until the returned function is called, a link
 * asks before it closes everything; screens with changes ask themselves.
 */
export function holdLinks(): () => void {
  changedSheets += 1;
  return () => {
    changedSheets -= 1;
  };
}

export function areLinksHeld(): boolean {
  return changedSheets > 0;
}
