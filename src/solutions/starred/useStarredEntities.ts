import { FavoriteService } from '@/api/FavoriteService';
import { getApplication } from '@/live/loadApplication';
import { loadFavorites } from '@/live/loadFavorites';
import { isRecordDeleted } from '@/model/records/RecordModel';
import { getReportName } from '@/model/reports/getReportName';
import { getStores } from '@/stores/getStores';
import { useStores } from '@/stores/useStores';
import { useLoadOnFocus } from '../useLoadOnFocus';

/** Loads the labels of the starred reports and records. */
async function loadEntities(): Promise<void> {
  const { solutionListStore } = getStores();
  if (solutionListStore.haveFavoritesFailed) await loadFavorites();
  const entities = await FavoriteService.getEntities();
  if (!entities) return;
  const records = entities.record_list.filter((record) => !isRecordDeleted(record));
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
}

/** Loads what the tab of starred items shows of them. */
export function useStarredEntities() {
  const { areFavoritesLoading, haveFavoritesFailed } = useStores().solutionListStore;
  const { isLoading, hasFailed, retry } = useLoadOnFocus(loadEntities);
  return {
    isLoading: isLoading || areFavoritesLoading,
    /** Loads them again; undefined unless loading has failed. */
    retry: hasFailed || haveFavoritesFailed ? retry : undefined,
  };
}
