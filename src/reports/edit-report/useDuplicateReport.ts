import { useState } from 'react';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getHeldIds } from '@/report-engine/newReports';
import { sharedReport } from '@/report-engine/sharedReport';
import { useReport } from '@/report-engine/useReport';
import { DeletedError, withChanges } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { createReportCopy } from './createReportCopy';

/**
 * Duplicates a report as the platform holds it, and opens the copy behind the list. Rejects when a request fails, and with
 * a `DeletedError` when somebody else has deleted the report.
 */
export function useDuplicateReport() {
  const { duplicateReport } = useReport();
  // A copy that was already listed is not the result of this one's first attempt.
  const [listed] = useState(getHeldIds);
  return async (report: ReportModel, label: string): Promise<void> => {
    const shared = sharedReport(report);
    const stored = await shared.read();
    if (!stored) throw new DeletedError(shared);
    const original = withChanges(shared, stored);
    const { copy, tabIds } = createReportCopy(original, label, getStores().memberStore.currentMemberId);
    await duplicateReport(original, copy, tabIds, listed);
  };
}
