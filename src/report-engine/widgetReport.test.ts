import { expect, test } from 'vitest';
import { defaultReport } from '@/model/reports/ReportModel';
import { createWidgetParamsFromReport } from './widgetReport';

const condition = { field: 'title', comparison: 'contains', value: 'x' } as const;
const newFilter = { operator: 'and', conditions: [condition] } as const;

test('a filter set in a widget replaces the old flat one', () => {
  const filterWindow = { new_filters: newFilter, filter: { operator: 'or', fields: [condition] } };
  const report = { ...defaultReport, state: { filterWindow } as never };
  const params = { view: 'grid', filter_window: { filter: filterWindow.filter } };

  const own = createWidgetParamsFromReport(report, params as never);
  expect(own).toMatchObject({
    view: 'grid',
    filter_window: { new_filters: newFilter, filter: { fields: [], operator: 'and' } },
  });
  // Display settings of the records behind a widget do not change the widget itself.
  const drillIn = createWidgetParamsFromReport(report, params as never, true);
  expect(drillIn).toMatchObject({ ...params, drill_in: { filter_window: { new_filters: newFilter } } });
});

test('a widget stores only the settings that it supports, and keeps those that did not change', () => {
  const state = { coverWindow: 'photo', cardSizeWindow: { size: 'l' } } as const;
  const params = { sort_window: { sort: [] } };
  const changed = createWidgetParamsFromReport(
    { ...defaultReport, state },
    params,
    false,
    Object.keys(state),
  );
  expect(changed).toEqual({ ...params, cover_window: 'photo' });
});
