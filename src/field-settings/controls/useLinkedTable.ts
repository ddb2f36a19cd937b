import { useEffect } from 'react';
import { reloadApplication, renewApplication } from '@/live/loadApplication';
import { useStores } from '@/stores/useStores';
import { useBeforeSave } from '../sheet/FieldSheetContext';

/**
 * The table that a setting chooses, or whose fields it offers. It is loaded again, because others may have changed its
 * fields. Save is cancelled when they have deleted the table or the chosen field: see `useGoneOption`.
 */
export function useLinkedTable(tableId = '', chosenField?: string | null) {
  const { applicationListStore } = useStores();
  useEffect(() => {
    if (tableId) renewApplication(tableId);
  }, [tableId]);

  const isThere = () => {
    const table = applicationListStore.applications.get(tableId);
    return table !== undefined && (!chosenField || table.structure.some(({ slug }) => slug === chosenField));
  };
  useBeforeSave(async () => {
    if (!isThere()) return true;
    // Changes in other solutions are not pushed. If this fails, so does saving, which says why.
    await reloadApplication(tableId).catch(() => false);
    return isThere();
  });
  return applicationListStore.findApplication(tableId);
}
