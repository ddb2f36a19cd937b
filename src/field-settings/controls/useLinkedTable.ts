import { useEffect } from 'react';
import { renewApplication } from '@/live/loadApplication';
import { useStores } from '@/stores/useStores';

/** The table whose fields a setting offers. It is loaded again, because others may have changed its fields. */
export function useLinkedTable(tableId = '') {
  useEffect(() => {
    if (tableId) renewApplication(tableId);
  }, [tableId]);
  return useStores().applicationListStore.findApplication(tableId);
}
