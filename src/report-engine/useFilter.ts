import { useMemo } from 'react';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { FeatureFlag } from '@/platform/configCat';
import { useFeatureFlag } from '@/platform/useFeatureFlag';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { createRecordFilter } from './pipeline/createRecordFilter';
import { compileFilter } from './pipeline/filterRecords';
import type { Records } from './pipeline/keepBeside';
import { useRecordContext } from './useRecordContext';

type GroupedRecords = Pick<FilterGroupModel, 'conditions' | 'operator'> & { records: Records };

/**
 * The current report's filter. In strict mode, it also applies to records without a value and conditions
 * without one. Views use `useReportRecords` instead: see "Agreed names" in docs/architecture.md.
 */
export function useFilter(strict = false) {
  // Preloads the flag, which is read when the records of the next settings change are merged.
  useFeatureFlag(FeatureFlag.FilterOnOurSideEnabled, false);
  const { currentReport, currentApplication } = useCurrentSolution();
  const context = useRecordContext(currentApplication.structure);
  const tree = currentReport.state?.filterWindow?.new_filters;

  const filterRecords = useMemo(() => {
    const test = tree && compileFilter(tree, context, { strict });
    return test ? createRecordFilter(test) : (records: Records) => records;
  }, [tree, context, strict]);

  const filterGroupedRecords = ({ records, ...group }: GroupedRecords): Records => {
    const test = compileFilter(group, context, { strict });
    return test ? records.filter(test) : records;
  };

  return { filterRecords, filterGroupedRecords };
}
