import { getReportName } from '@/model/reports/getReportName';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useName } from '@/ui/inputs/NameField';

/** The state of a report's name, which must be unique in the application, as members read it. */
export function useReportName(initialName: string, ownName?: string) {
  const { reportListStore } = useStores();
  const { applicationId } = useSolutionIdContext();
  return useName({
    initialName,
    isTaken: (name) => {
      const shown = getReportName({ label: name });
      return (
        shown !== ownName &&
        reportListStore.reports.some(
          (report) => report.application === applicationId && getReportName(report) === shown,
        )
      );
    },
    takenText: 'reports.edit.unique',
  });
}
