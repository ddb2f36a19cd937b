/*
 * Sorts records either by the current report's rules or by rules given with the call. Both ways
 * turn the rules and a record context into an order; the report's sorter is kept between renders,
 * while the other is built anew on each call.
 */
import { useMemo } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { createRecordOrder } from './pipeline/createRecordOrder';
import type { Records } from './pipeline/keepBeside';
import { getSortOrder } from './pipeline/orderRecords';
import { useRecordContext } from './useRecordContext';

/**
 * One shared array: a new one on each render would change the dependencies below and rebuild the
 * sorter.
 */
const noRules: readonly SortRuleModel[] = [];

/** Sorts the records of lists and pickers. */
export function useSort() {
  const { currentReport, currentApplication } = useCurrentSolution();
  const context = useRecordContext(currentApplication.structure);
  const sortSettings = currentReport.state?.sortWindow?.sort ?? noRules;
  const sortRecords = useMemo<(records: Records) => Records>(
    () => createRecordOrder(getSortOrder(sortSettings, context)),
    [sortSettings, context],
  );
  return {
    sortSettings,
    hasSorting: sortSettings.length > 0,
    /** Sorts by the current report's rules. */
    sortRecords,
    /** Sorts by other rules, for example records of another table with this structure. */
    getSortedRecords(
      records: Records,
      rules: readonly SortRuleModel[],
      structure: readonly FieldModel[] = context.structure,
    ): Records {
      // The first record decides for the whole list, so pass records of one application only. An
      // empty list falls back to the current application.
      const applicationId = records[0]?.application_id || context.applicationId;
      return createRecordOrder(getSortOrder(rules, { ...context, applicationId, structure }))(records);
    },
  };
}
