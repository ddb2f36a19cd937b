import { useLayoutEffect } from 'react';
import { findFieldByAddress } from '@/model/reports/filterFields';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useRecordContext } from './useRecordContext';
import { getSpotlightRules, setupSpotlightObjectItems } from './useSpotlight';

/** Colours the records of the current report by its highlighting rules. Call it once per view. */
export function useSpotlightUpdate(): void {
  const { applicationId, reportId } = useSolutionIdContext();
  const { applicationListStore, fieldsRegistryStore, reportStore } = useStores();
  const { fieldsRegistry } = fieldsRegistryStore;
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  const rules = getSpotlightRules(reportStore.getCurrentReport(reportId));
  const context = useRecordContext(
    rules.flatMap(({ filter }) => filter.fields.map(({ field }) => findFieldByAddress(field, structure))),
  );

  // A layout effect, so that no record appears without its colour.
  useLayoutEffect(
    () =>
      setupSpotlightObjectItems(
        getStores().applicationListStore.getCurrentApplication(applicationId),
        getStores().reportStore.getCurrentReport(reportId),
      ),
    // oxlint-disable-next-line react/exhaustive-deps -- the rules and fields are read through the stores
    [applicationId, reportId, rules, context, fieldsRegistry],
  );
}
