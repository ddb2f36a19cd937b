import { useMemo } from 'react';
import { memberOf } from '@/fields/readValue';
import type { RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { openRecordForm } from '@/ui/navigation/openRecordForm';
import { useLatest } from '@/utils/useLatest';

/** Opens a record of the current report in its form; undefined in widgets that do not allow it. */
export function useOpenRecord(): ((shown: RecordModel) => void) | undefined {
  const solution = useCurrentSolution();
  const latest = useLatest(solution);
  const { applicationId, isModuleMode, widgetParams } = solution;
  const options = memberOf(widgetParams, 'display_options');
  const canOpen = !isModuleMode || memberOf(options, 'allow_open_record') === true;
  return useMemo(() => {
    if (!canOpen) return undefined;
    return (shown) => {
      const { currentApplication, currentReport, currentSolution, plenxContext } = latest.current;
      // A row in a group has only that group's value, but the form needs the original record.
      const record = getStores().solutionRecordsStore.getRecord(applicationId, shown.id) ?? shown;
      openRecordForm(record, currentApplication, currentSolution, { plenxContext, currentReport });
    };
  }, [applicationId, canOpen, latest]);
}
