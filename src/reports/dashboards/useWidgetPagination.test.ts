import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import type { WidgetModel } from '@/model/reports/WidgetModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useWidgetPagination } from './useWidgetPagination';

test('a second stroke to the end within half a second is followed once that has passed', () => {
  vi.useFakeTimers();
  const { dashboardStore } = stores;
  dashboardStore.setWidgets(
    Array.from({ length: 40 }, (_, index) => ({ id: `w${index}`, params: {} }) as WidgetModel),
  );
  const { handleScroll } = runHook(() => useWidgetPagination(0));
  const first = dashboardStore.visibleWidgetsCount;
  const scrollToEnd = () =>
    handleScroll({
      nativeEvent: {
        layoutMeasurement: { height: 800 },
        contentOffset: { y: 1200 },
        contentSize: { height: 2000 },
      },
    } as NativeSyntheticEvent<NativeScrollEvent>);

  scrollToEnd();
  vi.advanceTimersByTime(200);
  scrollToEnd();
  expect(dashboardStore.visibleWidgetsCount).toBe(first + 4);
  vi.advanceTimersByTime(500);
  expect(dashboardStore.visibleWidgetsCount).toBe(first + 8);
});
