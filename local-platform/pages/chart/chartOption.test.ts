import { afterEach, expect, test, vi } from 'vitest';
import type { ChartMessage } from './ChartMessage.ts';
import { createColumnsOrLines, createFormats } from './chartOption.ts';

afterEach(() => vi.unstubAllGlobals());

test.each([
  { typed: '150', end: 150 },
  { typed: '20', end: null },
  { typed: '', end: null },
  { typed: 'about 150', end: null }, // As a number, it would leave the axis without an end.
])('the axis ends at $end with a benchmark of "$typed" and a largest figure of 100', ({ typed, end }) => {
  vi.stubGlobal('innerWidth', 340);
  const message: ChartMessage = {
    chartData: {
      series: [{ name: 'Budget', data: [50, 100] }],
      categories: ['Low', 'High'],
      colors: ['#3A86FF'],
      groupColors: ['#3A86FF', '#FF9210'],
      meta: { categories: ['Low', 'High'] },
      groupFilters: [null, null],
    },
    selectedChart: 'column',
    benchmarkLines: [{ value: typed, color: '#EC506E', checked: true }],
    userPreferences: { locale: { value: 'en-US' } },
  };
  const { yAxis } = createColumnsOrLines(message, createFormats(message));
  const { max } = yAxis as { max: (extent: { max: number }) => number | null };
  expect(max({ max: 100 })).toBe(end);
});
