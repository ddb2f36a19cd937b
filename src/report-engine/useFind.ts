import { useMemo } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { toQuery } from '@/utils/search';
import { createFindMatch } from './pipeline/findRecords';
import { useRecordContext } from './useRecordContext';

/**
 * Searches a single record, and highlights the matching cell. To search a list, use `useFoundRecords`, which
 * updates all highlights at once.
 * Nothing in this app uses it: see "Agreed names" in docs/architecture.md.
 */
export function useFind() {
  const { applicationListStore, highlightedFieldsStore } = useStores();
  const { applicationId, reportId } = useCurrentSolution();
  const visibleFields = applicationListStore.visibleItems(applicationId, reportId);
  const context = useRecordContext(visibleFields);
  const findVisible = useMemo(() => createFindMatch(visibleFields, context), [visibleFields, context]);

  const find = (query: string, record: RecordModel, ...fields: FieldModel[]): boolean => {
    try {
      const findMatch =
        fields.length > 0 ? createFindMatch([...visibleFields, ...fields], context) : findVisible;
      const slug = findMatch(record, toQuery(query));
      if (slug && query) highlightedFieldsStore.add(reportId, slug + record.id);
      return slug !== undefined;
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId, recordId: record.id });
      return false;
    }
  };
  return { find };
}
