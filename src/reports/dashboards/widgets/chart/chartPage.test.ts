import { expect, test } from 'vitest';
import { stores } from '@/stores/stores';
import { type ChartParams, createStartMessage, readChartClick } from './chartPage';

test('the page draws the chart with its lines and options', () => {
  const params = {
    chart_type: 'bar',
    benchmarks: { enabled: true, values: [{ value: 5 }] },
    advanced_options: { value: { stacked: true } },
  } as unknown as ChartParams;
  const data = { rows: [1] } as unknown as Parameters<typeof createStartMessage>[0];
  expect(JSON.parse(createStartMessage(data, params, stores.userPreferencesStore))).toMatchObject({
    chartData: data,
    selectedChart: 'bar',
    benchmarkLines: [{ value: 5 }],
    advancedOptions: { stacked: true },
  });
});

test.each([
  [{ type: 'chartClick', data: { filter: { operator: 'or', fields: [{ field: 'a' }] } } }, 1],
  [{ type: 'chartClick', data: {} }, 0],
  [{ type: 'ready' }, undefined],
])('%j opens the records of a filter with so many conditions: %s', (message, count) => {
  const click = readChartClick(JSON.stringify(message));
  expect(click && (click.filter?.fields?.length ?? 0)).toBe(count);
});
