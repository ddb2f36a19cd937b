import { SortDirection } from '@/model/reports/SortDirection';
import { changeWindow, useChangeReport } from '@/report-engine/useChangeReport';

/**
 * Adds a field to the groups of the current report, or removes it. All groups are expanded then. Rejects when the request
 * fails.
 */
export function useGroupBy() {
  const changeReport = useChangeReport();
  return (slug: string, isGrouped: boolean): Promise<void> =>
    changeReport(
      changeWindow('groupbyWindow', ({ group = [] }) => {
        const others = group.filter(({ field }) => field !== slug);
        const rule = { field: slug, direction: SortDirection.asc };
        return { collapsed: {}, group: isGrouped ? [...others, rule] : others };
      }),
    );
}
