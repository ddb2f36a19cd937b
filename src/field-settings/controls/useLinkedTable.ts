import { useEffect } from 'react';
import { reloadApplication, renewApplication } from '@/live/loadApplication';
import { useStores } from '@/stores/useStores';
import { useBeforeSave } from '../sheet/FieldSheetContext';

/**
 * The table that a setting chooses, or whose fields it offers. It is loaded again, also before Save, because others may have
 * changed or deleted it: what happens in other solutions is not pushed.
 */
export function useLinkedTable(tableId = '') {
  useEffect(() => {
    if (tableId) renewApplication(tableId);
  }, [tableId]);
  useBeforeSave(async () => {
    // If this fails, so does saving, which says why.
    if (tableId) await reloadApplication(tableId).catch(() => false);
  });
  return useStores().applicationListStore.findApplication(tableId);
}
