import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FavoriteService } from '@/api/FavoriteService';
import { getApplication } from '@/live/loadApplication';
import { loadFavorites } from '@/live/loadFavorites';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { getReportName } from '@/model/reports/getReportName';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';

/** Loads the labels of the starred reports and records whenever the tab is opened. */
export function useStarredEntities() {
  const { solutionListStore } = useStores();

  const [hasFailed, setHasFailed] = useState(false);
  const load = useCallback(() => {
    void withBusy(async () => {
      if (solutionListStore.haveFavoritesFailed) await loadFavorites();
      const entities = await FavoriteService.getEntities().catch((error) => {
        setHasFailed(true);
        throw error;
      });
      setHasFailed(false);
      if (!entities) return;
      const records = (entities.record_list as RecordModel[]).filter((record) => !isRecordDeleted(record));
      // The records may belong to tables that are newer than this session.
      const tableIds = new Set(records.map(({ application_id: id }) => id));
      const tables = await Promise.all([...tableIds].map((id) => getApplication(id).catch(() => undefined)));
      const solutions = new Map(tables.map((table) => [table?.id, table?.solution]));
      solutionListStore.setEntities([
        ...entities.report_list.map((report) => ({
          id: report.id,
          solution: report.solution,
          label: getReportName(report),
          application: report.application,
          mode: report.view_mode,
        })),
        ...records.map((record) => ({
          id: record.id,
          label: record.title ?? '',
          solution: solutions.get(record.application_id) ?? '',
          application: record.application_id,
        })),
      ]);
      solutionListStore.setFavoriteRecords(records);
    });
  }, [solutionListStore]);
  useFocusEffect(load);
  /** Loads them again; undefined unless loading has failed. */
  return { retry: hasFailed || solutionListStore.haveFavoritesFailed ? load : undefined };
}
