/*
 * Turns short chart descriptions into the parameters of chart widgets and fills a tab with them.
 * The descriptions stand in two lists, one for projects and one for tasks, and leave out the
 * application, which is added when the lists are joined. Each one then goes through chartParams
 * and on to the dashboard, so the order in the lists is the order on the tab. The same chartParams
 * can be called on its own for a single chart.
 */
import { newId } from '../../data/ids.ts';
import type { Application, JsonObject } from '../../data/types.ts';
import { type DashboardBuilder, recordsOf } from './DashboardBuilder.ts';

interface Chart {
  name: string;
  kind: string;
  application: Application;
  /** The fields that divide the records: by category, and by series. */
  by: string[];
  /** What is calculated, as "aggregation field". */
  values: string[];
  /**
   * The goal is written as text, like '150000'. Without a benchmark the chart gets an empty list
   * of them.
   */
  benchmark?: { name: string; value: string };
  /**
   * Spread over the default advanced options, so an entry here can switch off a default such as
   * the data labels.
   */
  options?: JsonObject;
}

/**
 * Picked by the position of a value, so a chart can have up to three coloured values. The bubble
 * chart uses all three; a fourth value would need another colour here.
 */
const seriesColors = ['#3A86FF', '#FF9210', '#3EAC40'];
/**
 * The columns of the drill-in list for charts of both applications, so these slugs should exist in
 * projects as well as in tasks.
 */
const fields = ['title', 'status', 'priority', 'due_date'];

/**
 * The name is not used here, because it belongs to the widget and not to its params. The filter
 * has no conditions.
 */
export function chartParams({ kind, application, by, values, benchmark, options }: Chart): JsonObject {
  return {
    ...recordsOf(application, fields),
    filter: { operator: 'and', fields: [] },
    chart_type: kind,
    values: values.map((value, index) => {
      // Expects exactly one space: 'sum budget' gives the type 'sum' and the slug 'budget'.
      // Anything after a second space would be dropped.
      const [type, slug] = value.split(' ');
      const color = { background: seriesColors[index], font: '#FFFFFF' };
      return { id: newId(), slug, aggregation: { type, nested_option: null }, color };
    }),
    categories: by.map((slug) => ({ slug, nested_option: null, additional_option: null })),
    source: null,
    benchmarks: {
      collapsed: false,
      values: benchmark ? [{ ...benchmark, id: newId(), checked: true, color: '#EC506E' }] : [],
    },
    advanced_options: {
      collapsed: true,
      value: { show_data_labels: true, show_dots: true, ...options },
    },
  };
}

/** One chart of each kind. */
export function addCharts(
  dashboard: DashboardBuilder,
  tab: string,
  projects: Application,
  tasks: Application,
) {
  // Labels both axes and turns the data labels off, which works because chartParams spreads these
  // options after its defaults.
  const axes = (value: string, other: string) => ({
    show_data_labels: false,
    value_axis_label: { value, checked: true },
    y_axis_label: { value: other, checked: true },
  });
  // In the scatter and bubble charts the order of the values has to agree with the labels from
  // axes: budget comes first and margin second. The third value of the bubble chart, the number of
  // projects, has no axis label.
  const ofProjects: Omit<Chart, 'application'>[] = [
    {
      name: 'Budget by Priority',
      kind: 'column',
      by: ['priority'],
      values: ['sum budget'],
      benchmark: { name: 'Our goal', value: '150000' },
    },
    { name: 'Projects of Each Lead', kind: 'bar', by: ['project_lead'], values: ['count title'] },
    { name: 'Projects by Status', kind: 'donut', by: ['status'], values: ['count title'] },
    { name: 'Budget by Status', kind: 'pie', by: ['status'], values: ['sum budget'] },
    {
      name: 'Priorities in Each Status',
      kind: 'stacked-column',
      by: ['status', 'priority'],
      values: ['count title'],
    },
    {
      name: 'Average Margin and Progress',
      kind: 'line',
      by: ['status'],
      values: ['avg margin', 'avg progress'],
    },
    {
      name: 'Budget and Margin of Each Lead',
      kind: 'scatter',
      by: ['project_lead'],
      values: ['sum budget', 'avg margin'],
      options: axes('Budget', 'Margin'),
    },
    {
      name: 'Budget, Margin and Number of Projects',
      kind: 'bubble',
      by: ['project_lead'],
      values: ['sum budget', 'avg margin', 'count title'],
      options: axes('Budget', 'Margin'),
    },
  ];
  const ofTasks: Omit<Chart, 'application'>[] = [
    {
      name: 'Tasks of Each Member by Status',
      kind: 'stacked-bar',
      by: ['assigned_to', 'status'],
      values: ['count title'],
    },
    {
      name: 'Share of Each Status',
      kind: '100-stacked-bar',
      by: ['priority', 'status'],
      values: ['count title'],
    },
    {
      name: 'Share of Each Priority',
      kind: '100-stacked-column',
      by: ['status', 'priority'],
      values: ['count title'],
    },
    { name: 'Tasks by Status', kind: 'area', by: ['status'], values: ['count title'] },
    {
      name: 'Priorities, Stacked',
      kind: 'stacked-area',
      by: ['status', 'priority'],
      values: ['count title'],
    },
    {
      name: 'Priorities, as Shares',
      kind: '100-stacked-area',
      by: ['status', 'priority'],
      values: ['count title'],
    },
    { name: 'Where the Tasks Are', kind: 'heatmap', by: ['status', 'priority'], values: ['count title'] },
  ];
  // The eight project charts come first and the seven task charts follow, which makes fifteen
  // widgets on the tab.
  const charts = [
    ...ofProjects.map((chart) => ({ ...chart, application: projects })),
    ...ofTasks.map((chart) => ({ ...chart, application: tasks })),
  ];
  for (const chart of charts)
    dashboard.add(tab, 'chart-widget', chart.name, chartParams(chart), { value: null });
}
