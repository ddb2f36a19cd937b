import { SortDirection } from '@/model/reports/SortDirection';
import { useUpdateWindow } from '@/report-engine/useUpdateWindow';

/** Adds a field to the groups of the current report, or removes it. All groups are expanded then. */
export function useGroupBy() {
  const updateWindow = useUpdateWindow();
  return (slug: string, isGrouped: boolean) =>
    void updateWindow('groupbyWindow', ({ group = [] }) => {
      const others = group.filter(({ field }) => field !== slug);
      const rule = { field: slug, direction: SortDirection.asc };
      return { collapsed: {}, group: isGrouped ? [...others, rule] : others };
    });
}
