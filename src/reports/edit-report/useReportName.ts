import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useName } from '@/ui/inputs/NameField';

/** The state of a report's name, which must be unique in the application. */
export function useReportName(initialName: string, ownName?: string) {
  const { reportListStore } = useStores();
  const { applicationId } = useSolutionIdContext();
  return useName({
    initialName,
    isTaken: (name) =>
      name !== ownName &&
      reportListStore.reports.some((report) => report.application === applicationId && report.label === name),
    takenText: 'reports.edit.unique',
  });
}
