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
