import { useEffect, useRef } from 'react';
import { hearRecords } from '@/live/hearRecords';
import { useFollowedTable, useFollowedTitles } from '@/live/useFollowedTable';
import { useLoadSoon } from '@/live/useLoadSoon';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/** The time to wait for further changes, in milliseconds. */
const PAUSE = 1000;

/**
 * Receives the changes that others make to a report's records. The stores apply them to the records that the report has;
 * `load` is called with the ids of others, which may belong to it now: they are new, or have begun to match the filter.
 *
 * @param target `isReady` is false while the report itself loads: its changes wait until then
 * @param isKnown whether a change of this record needs no load
 */
export function useRecordPushes(
  { applicationId, reportId, isReady }: { applicationId: string; reportId: string; isReady: boolean },
  isKnown: (id: string) => boolean,
  load: (ids: string[]) => Promise<void>,
) {
  const changed = useRef(new Set<string>());
  const latest = useLatest({ isKnown });

  const loadChanged = async () => {
    // The report's own load may have brought some of them.
    const ids = [...changed.current].filter((id) => !isKnown(id));
    changed.current.clear();
    if (ids.length === 0) return;
    await load(ids).catch((error: unknown) =>
      ErrorReportingService.captureException(error, { applicationId, reportId }),
    );
  };
  const loadSoon = useLoadSoon(loadChanged, PAUSE, isReady);

  useFollowedTable(applicationId);
  useFollowedTitles(useLinkedTables(applicationId));

  useEffect(() => {
    const waiting = changed.current;
    const stop = hearRecords(applicationId, `report ${reportId}`, (pushed) => {
      const ids = pushed.filter((id) => !latest.current.isKnown(id));
      for (const id of ids) waiting.add(id);
      if (ids.length > 0) loadSoon();
    });
    return () => {
      stop();
      waiting.clear();
    };
  }, [applicationId, reportId, latest, loadSoon]);
}

/** The other tables to which the table's records link. */
function useLinkedTables(applicationId: string): string[] {
  const { structure = [] } = useStores().applicationListStore.getCurrentApplication(applicationId);
  const linked = structure.flatMap(({ params }) => params?.linked_application ?? []);
  return [...new Set(linked)].filter((id) => id !== applicationId).sort();
}
