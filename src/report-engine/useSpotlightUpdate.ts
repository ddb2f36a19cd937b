import { useLayoutEffect } from 'react';
import { useToday } from '@/fields/dates/useToday';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useDueTimes } from './useDueTimes';
import { getSpotlightRules, setupSpotlightObjectItems } from './useSpotlight';

/** Colours the records of the current report by its highlighting rules. Call it once per view. */
export function useSpotlightUpdate(): void {
  const { applicationId, reportId } = useSolutionIdContext();
  const { applicationListStore, reportStore } = useStores();
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  const rules = getSpotlightRules(reportStore.getCurrentReport(reportId));
  const slugs = new Set(rules.flatMap(({ filter }) => filter.fields.map(({ field }) => field)));
  // A record becomes overdue without a change, and a new day moves the periods of all dates.
  const passedDueTimes = useDueTimes(applicationId, [...slugs]);
  const today = useToday();

  // A layout effect, so that no record appears without its colour.
  useLayoutEffect(
    () =>
      setupSpotlightObjectItems(
        getStores().applicationListStore.getCurrentApplication(applicationId),
        getStores().reportStore.getCurrentReport(reportId),
      ),
    // oxlint-disable-next-line react/exhaustive-deps -- the rules and fields are read through the stores
    [applicationId, reportId, rules, structure, passedDueTimes, today],
  );
}
