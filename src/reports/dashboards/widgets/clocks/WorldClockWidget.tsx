/*
 * Lists the clocks of the widget's cities in a scrolling box of fixed height. One timer, shortly
 * after each full minute, provides the moment for all rows, so they change together. The cities
 * are sorted once per list, and the member's locale decides between 12 and 24 hours.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { useStores } from '@/stores/useStores';
import { DASHBOARD_CONTAINER_HEIGHT } from '../../dashboardSizes';
import type { WidgetProps } from '../../WidgetProps';
import { useNextTick } from './useNextTick';
import { getSortedCities, getTimeDiffToNextMinute } from './worldClock';
import { WorldClockCity } from './WorldClockCity';

const UPDATE_THRESHOLD_MS = 100;
/**
 * Defined outside the component so that useNextTick gets the same function at each render and
 * keeps its timer. Half a second before a full minute the delay is 500 + 100 = 600 ms. It is never
 * undefined, so the clocks go on ticking.
 */
const getDelay = (now: number) => getTimeDiffToNextMinute(now) + UPDATE_THRESHOLD_MS;

const styles = StyleSheet.create({
  list: { flexGrow: 1, height: DASHBOARD_CONTAINER_HEIGHT.M },
  // A few cities fill the list too.
  cities: { flexGrow: 1, justifyContent: 'space-evenly' },
});

/**
 * On Android, a list inside another vertical scroll view needs nestedScrollEnabled to scroll by
 * itself.
 */
function WorldClockList({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.cities}
    >
      {children}
    </ScrollView>
  );
}

/** The clocks of several cities. */
export const WorldClockWidget = observer(function WorldClockWidget({
  widget,
}: WidgetProps<WidgetOf<'world-clock-widget'>>) {
  const { selectedLocale } = useStores().userPreferencesStore;
  const now = useNextTick(getDelay);
  const { cities } = widget.params;
  // Memoised because the widget renders every minute while the cities seldom change.
  const sortedCities = useMemo(() => getSortedCities(cities), [cities]);
  // The index in the key keeps it unique even if the same city is listed twice with the same
  // order.
  return (
    <WorldClockList>
      {sortedCities.map(({ sort_order, timezone_id, timezone_name }, index) => (
        <WorldClockCity
          key={`${sort_order}/${timezone_id}/${index}`}
          timezone_id={timezone_id}
          timezone_name={timezone_name}
          nowTimestamp={now}
          is12hFormat={selectedLocale.local_time_format === '12h'}
        />
      ))}
    </WorldClockList>
  );
});
