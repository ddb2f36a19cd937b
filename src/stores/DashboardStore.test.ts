/*
 * Checks how choices in filter widgets reach the widgets connected to them. Each test loads
 * widgets into a fresh store, then chooses or clears conditions by the filter widget's id, and
 * reads the outcome from the connected widget through `filterOf`. Checks with `toBe` compare
 * identity on purpose: a widget reloads when its parameters are a new object, so equal content
 * would not be enough.
 */
import { beforeEach, expect, test } from 'vitest';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import type { WidgetModel, WidgetParams } from '@/model/reports/WidgetModel';
import { DashboardStore } from './DashboardStore';

const condition = (field: string, value: unknown) =>
  ({ field, comparison: 'is_any_of', value }) as FilterConditionModel;
const widget = (id: string, params: WidgetParams = {}, widget_type = 'chart-widget'): WidgetModel => ({
  id,
  widget_type,
  params,
});
const filterWidget = (id: string, connected_widgets: string[], filter_group?: object) =>
  widget(id, { connected_widgets, filter_group }, 'filter-widget');

const own = { operator: 'and' as const, fields: [condition('owner', ['ann'])] };
const open = condition('status', ['open']);
const urgent = condition('priority', ['urgent']);
const done = condition('status', ['done']);
const start = { operator: 'or', label: 'Start', conditions: [open, urgent] };

let store: DashboardStore;
const filterOf = (id: string) => store.getWidgetById(id)?.params.filter;

beforeEach(() => {
  store = new DashboardStore();
});

test.each(['conditions', 'fields'])(
  'choices change the %s that a filter widget starts with, and Clear removes the filter',
  (list) => {
    // Puts the same conditions under either key, as a filter widget may start with `conditions` or
    // `fields`. After a choice the result uses `conditions` in both cases.
    const { conditions, ...others } = start;
    const first = { ...others, [list]: conditions };
    store.setWidgets([widget('chart', { filter: own }), filterWidget('f', ['chart', 'elsewhere'], first)]);
    expect(filterOf('chart')).toEqual(first);

    store.chooseFilter('f', done);
    store.chooseFilter('f', condition('client', ['c1']));
    // `done` takes the place of `open`, since both are for `status`; `client` had no condition yet
    // and is appended.
    expect(filterOf('chart')).toEqual({ ...start, conditions: [done, urgent, condition('client', ['c1'])] });

    store.clearFilter('f');
    // Null, and not the chart's own filter: a cleared filter widget still decides for the widgets
    // connected to it.
    expect(filterOf('chart')).toBeNull();
    store.chooseFilter('f', urgent);
    // The starting conditions stay away after Clear, but the operator and label of the starting
    // filter are kept.
    expect(filterOf('chart')).toEqual({ ...start, conditions: [urgent] });
  },
);

test('several filter widgets narrow a widget together', () => {
  store.setWidgets([filterWidget('a', ['chart'], start), widget('chart'), filterWidget('b', ['chart'])]);
  expect(filterOf('chart')).toEqual(start);

  const month = condition('month', ['may']);
  store.chooseFilter('b', month);
  // Each filter becomes a group with its own operator, so the chart needs (open or urgent) and
  // May. With only one filter left, below, no group is needed.
  expect(filterOf('chart')).toEqual({
    operator: 'and',
    conditions: [
      { is_group: true, operator: 'or', conditions: [open, urgent] },
      { is_group: true, operator: 'and', conditions: [month] },
    ],
  });
  store.clearFilter('a');
  expect(filterOf('chart')).toEqual({ conditions: [month] });
});

test('widgets whose filter stays the same keep their parameters, and so do not reload', () => {
  const [chart, other] = [widget('chart', { filter: { conditions: [open] } }), widget('other')];
  store.setWidgets([chart, other, filterWidget('f', ['chart'], { conditions: [open] })]);
  // The filter widget gives the chart a filter equal to its own, so nothing is replaced.
  expect(store.getWidgetById('chart')?.params).toBe(chart.params);
  store.chooseFilter('f', open);
  expect(store.getWidgetById('chart')?.params).toBe(chart.params);
  store.chooseFilter('f', done);
  expect(store.getWidgetById('other')?.params).toBe(other.params);
});

test('a reload keeps the choices and the widgets that have not changed, another tab does not', () => {
  const widgets = [widget('chart', { filter: own }), widget('text'), filterWidget('f', ['chart'])];
  store.setWidgets(widgets);
  store.chooseFilter('f', done);
  const chart = store.getWidgetById('chart');
  // The clone has equal content in new objects, so only a comparison by content can keep the
  // chart. It has to use the filter as loaded, because the chart now holds `done` instead of
  // `own`.
  store.setWidgets(structuredClone(widgets));
  expect(store.getWidgetById('chart')).toBe(chart);
  store.setWidgets([widget('chart', { filter: own, color: 'red' }), ...widgets.slice(1)]);
  expect(store.getWidgetById('chart')?.params).toEqual({ filter: { conditions: [done] }, color: 'red' });
  store.setWidgets([widget('elsewhere')]);
  store.setWidgets(widgets);
  // Loading a tab without `f` dropped its choice. The chart is still connected to `f`, which now
  // gives no filter, so `own` does not apply either.
  expect(filterOf('chart')).toBeUndefined();

  store.chooseFilter('f', done);
  store.setWidgets([widgets[0]!, widgets[1]!, filterWidget('f', ['text'])]); // The author has connected another one.
  // No longer connected, the chart gets its loaded filter back, while the choice follows `f` to
  // the text widget.
  expect(filterOf('chart')).toEqual(own);
  expect(filterOf('text')).toEqual({ conditions: [done] });
});
