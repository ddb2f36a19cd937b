import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FavoriteService } from '@/api/FavoriteService';
import { loadFavorites } from '@/live/loadFavorites';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { getReportName } from '@/model/reports/getReportName';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';

/** Loads the labels of the starred reports and records whenever the tab is opened. */
export function useStarredEntities() {
  const { applicationListStore, solutionListStore } = useStores();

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
          solution: applicationListStore.findApplication(record.application_id)?.solution ?? '',
          application: record.application_id,
        })),
      ]);
      solutionListStore.setFavoriteRecords(records);
    });
  }, [applicationListStore, solutionListStore]);
  useFocusEffect(load);
  /** Loads them again; undefined unless loading has failed. */
  return { retry: hasFailed || solutionListStore.haveFavoritesFailed ? load : undefined };
}
