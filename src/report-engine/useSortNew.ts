import { useMemo } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { createRecordOrder } from './pipeline/createRecordOrder';
import type { Records } from './pipeline/keepBeside';
import { getSortOrder } from './pipeline/orderRecords';
import { useRecordContext } from './useRecordContext';

/**
 * The typed sorter: numbers are compared as numbers, texts by the rules of the language. Views use `useReportRecords`
 * instead: see "Agreed names" in docs/architecture.md.
 */
export function useSortNew(rules: readonly SortRuleModel[], structure: readonly FieldModel[]) {
  const context = useRecordContext(structure);
  const getSortedRecords = useMemo<(records: Records) => Records>(
    () => createRecordOrder(getSortOrder(rules, { ...context, structure })),
    [rules, structure, context],
  );
  return { getSortedRecords };
}
