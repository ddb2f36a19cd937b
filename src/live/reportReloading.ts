import { useEffect } from 'react';

type StoreFiltersSnapshot = (solutionId: string | undefined, reportId: string) => void;

type RequestRecords = (
  applicationId: string,
  solutionId: string | undefined,
  reportId: string,
) => Promise<void>;

/** How many mounted screens and widgets show each report. */
const shownReports = new Map<string, number>();

/**
 * Functions of the report engine that handlers of pushed changes call. The engine is a layer above this folder, so
 * the app passes them in.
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

/**
 * Call this in every component that shows a report: only mounted reports reload their records after a pushed change.
 */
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
