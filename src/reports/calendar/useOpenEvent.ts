import { useMemo } from 'react';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useOpenRecord } from '../useOpenRecord';

/** Opens the record of an event; undefined in widgets that do not allow it. */
export function useOpenEvent(): ((event: CalendarEventModel) => void) | undefined {
  const { applicationId } = useCurrentSolution();
  const openRecord = useOpenRecord();
  return useMemo(
    () =>
      openRecord &&
      (({ recordId }) => {
        const record = getStores().solutionRecordsStore.getRecord(applicationId, recordId);
        if (record) openRecord(record);
      }),
    [applicationId, openRecord],
  );
}
