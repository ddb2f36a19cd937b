import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import type { RouteParams } from '@/navigation/RouteParams';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useLatest } from '@/utils/useLatest';

/** Calls back with the event that the solution screen's parameter asks for, once for each request. */
export function useWantedEvent(
  events: readonly CalendarEventModel[],
  onWanted: (event: CalendarEventModel) => void,
): void {
  const navigation = useContext(NavigationContext);
  const params = useContext(NavigationRouteContext)?.params as
    | Partial<RouteParams['SolutionView']>
    | undefined;
  const isScreen = useSolutionIdContext().mode === 'screen';
  const wanted = isScreen ? params?.event : undefined;

  const lead = useLatest(({ recordId, eventSlug }: NonNullable<typeof wanted>) => {
    // Removed, so that the same event can be asked for again.
    navigation?.setParams({ event: undefined });
    const event = events.find((each) => each.recordId === recordId && each.slug === eventSlug);
    if (event) onWanted(event);
  });
  useEffect(() => {
    if (wanted) lead.current(wanted);
  }, [wanted, lead]);
}
