import { getStores } from '@/stores/getStores';

/**
 * Whether the edited table can be moved or deleted: its solution must keep a visible table. Ask again when the member
 * confirms, because others may have removed tables since then.
 */
export function isMovable(solutionId: string): boolean {
  const { solutionApplicationListStore, solutionStore } = getStores();
  const { id, hidden } = solutionStore.editableApplication;
  return hidden || solutionApplicationListStore.activeAppList(solutionId).some((item) => item.id !== id);
}
