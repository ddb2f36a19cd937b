import { useEffect } from 'react';

type StoreFiltersSnapshot = (solutionId: string | undefined, reportId: string) => void;

type RequestRecords = (
  applicationId: string,
  force: boolean,
  solutionId: string | undefined,
  reportId: string,
) => Promise<void>;

/** How many screens and widgets show each report. */
const shownReports = new Map<string, number>();

/**
 * What a pushed change of a report needs of the report engine, which lies above this folder: the app
 * hands it in at start.
 */
export const reportReloading: {
  storeFiltersSnapshot: StoreFiltersSnapshot;
  runRequestRecordsForReportSwitch: RequestRecords;
  isShown(reportId: string): boolean;
} = {
  storeFiltersSnapshot: () => {},
  runRequestRecordsForReportSwitch: async () => {},
  isShown: (reportId) => shownReports.has(reportId),
};

/** Whoever draws a report says so here; only then does a pushed change ask for its records again. */
export function useShownReport(reportId: string): void {
  useEffect(() => {
    if (!reportId) return;
    shownReports.set(reportId, (shownReports.get(reportId) ?? 0) + 1);
    return () => {
      const left = shownReports.get(reportId)! - 1;
      if (left) shownReports.set(reportId, left);
      else shownReports.delete(reportId);
    };
  }, [reportId]);
}
