import { useMemo } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { createRecordOrder } from './pipeline/createRecordOrder';
import type { Records } from './pipeline/keepBeside';
import { getSortOrder } from './pipeline/orderRecords';
import { useRecordContext } from './useRecordContext';

const noRules: readonly SortRuleModel[] = [];

/** The text sorter, which boards, lists and pickers use: 100 stands before 9. Call it inside `observer`. */
export function useSort() {
  const { currentReport, currentApplication } = useCurrentSolution();
  const context = useRecordContext(currentApplication.structure);
  const sortSettings = currentReport.state?.sortWindow?.sort ?? noRules;
  const sortRecords = useMemo<(records: Records) => Records>(
    () => createRecordOrder(getSortOrder(sortSettings, 'text', context)),
    [sortSettings, context],
  );
  return {
    sortSettings,
    hasSorting: sortSettings.length > 0,
    /** By the current report's rules. */
    sortRecords,
    /** By other rules. With fields given, a rule on any other field changes nothing. */
    getSortedRecords(
      records: Records,
      rules: readonly SortRuleModel[],
      fields?: readonly FieldModel[],
    ): Records {
      const known = fields ? rules.filter((rule) => fields.some(({ slug }) => slug === rule.field)) : rules;
      const order = getSortOrder(known, 'text', { ...context, structure: fields ?? context.structure });
      return createRecordOrder(order)(records);
    },
  };
}
