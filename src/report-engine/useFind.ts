import type { FieldModel } from '@/model/FieldModel';
import type { RecordModel } from '@/model/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { createFindMatch } from './pipeline/findRecords';

/**
 * Looks at one record, and marks the cell that matches. To search a list take `useFoundRecords`, which
 * sets all marks at once. Call it inside `observer`.
 */
export function useFind() {
  const stores = useStores();
  const { applicationListStore, highlightedFieldsStore } = stores;
  const { applicationId, reportId, currentApplication } = useCurrentSolution();
  const visibleFields = applicationListStore.visibleItems(applicationId, reportId);
  const { structure } = currentApplication;

  const find = (query: string, record: RecordModel, ...fields: FieldModel[]): boolean => {
    try {
      const findMatch = createFindMatch([...visibleFields, ...fields], { applicationId, structure, stores });
      const slug = findMatch(record, query.toLowerCase());
      if (slug && query) highlightedFieldsStore.add(reportId, slug + record.id);
      return slug !== undefined;
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId, recordId: record.id });
      return false;
    }
  };
  return { find };
}
