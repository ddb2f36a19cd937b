/*
 * Fills the first tab with headline numbers, two filter widgets and the charts and list that these
 * filters narrow. The local helpers figure and chart turn short texts such as 'sum budget' into
 * widget parameters. Widgets meant to react to a filter have their ids collected as they are
 * added, and connect then hands those ids to the filter. The order of the calls therefore decides
 * the layout as well as which ids are ready for a connection.
 */
import { newId } from '../../data/ids.ts';
import type { Application, JsonObject } from '../../data/types.ts';
import { titled } from '../../documents/richText.ts';
import { choicesOf } from '../../fields/choicesOf.ts';
import { chartParams } from './charts.ts';
import { type DashboardBuilder, recordsOf } from './DashboardBuilder.ts';

/**
 * The default for figures without a filter of their own: no conditions, so nothing is left out.
 */
const everything = { operator: 'and', fields: [] };
/**
 * The comparison needs no operand, so its value is null. Both project cards use this filter and so
 * cover the same projects.
 */
const open = {
  operator: 'and',
  fields: [{ field: 'status', comparison: 'is_not_completed', value: null }],
};
/**
 * Works like the filter above, but looks at the due date.
 */
const overdue = { operator: 'and', fields: [{ field: 'due_date', comparison: 'is_overdue', value: null }] };

/**
 * Has to be spread before a card's own background_color, or its null would overwrite that colour.
 */
const card = {
  color: null,
  alignment: 'center',
  background_color: null,
  appearance: 'modern',
  size: 'm',
  mode: 'dynamic',
};

/** The numbers of the day, what they consist of, and the records themselves, all narrowed by the same filters. */
export function addOverview(
  dashboard: DashboardBuilder,
  tab: string,
  projects: Application,
  tasks: Application,
) {
  const projectFields = ['title', 'status', 'client', 'due_date', 'budget'];
  const taskFields = ['title', 'status', 'assigned_to', 'due_date'];
  // The measure is split at its space: 'avg margin' gives function_type 'avg' and field_slug
  // 'margin'. The drill-in columns depend on whether the application is the very object passed as
  // projects; anything else gets the task columns.
  const figure = (application: Application, measure: string, filter: JsonObject = everything) => {
    const [function_type, field_slug] = measure.split(' ');
    const fields = application === projects ? projectFields : taskFields;
    return { ...recordsOf(application, fields), function_type, field_slug, filter };
  };

  // Adds the widget at once and returns its id, so calling it also takes the next position. The
  // name is passed twice because the Chart type requires it, though only the widget stores it.
  const chart = (name: string, application: Application, kind: string, by: string, value: string) =>
    dashboard.add(
      tab,
      'chart-widget',
      name,
      chartParams({ name, kind, application, by: [by], values: [value] }),
      { value: null },
    );

  dashboard.add(
    tab,
    'heading-widget',
    'Welcome',
    { content: titled('How the studio is doing'), color: 'no-color' },
    { show_name: false },
  );
  // A choice in a filter widget replaces the filter of the connected widgets, so these are not connected.
  dashboard.add(tab, 'summary-card-widget', 'Open Projects', {
    ...figure(projects, 'count title', open),
    ...card,
  });
  // The background follows the spread of card on purpose, so that it replaces the null there.
  dashboard.add(tab, 'summary-card-widget', 'Budget of Open Projects', {
    ...figure(projects, 'sum budget', open),
    ...card,
    background_color: '#E7F0FE',
  });
  dashboard.add(tab, 'summary-card-widget', 'Overdue Tasks', {
    ...figure(tasks, 'count title', overdue),
    ...card,
    background_color: '#EC506E',
  });
  dashboard.add(tab, 'comparison-widget', 'New Tasks', {
    ...figure(tasks, 'count title'),
    time_frame: { date_field: 'first_created', period: 'monthly', window: 'rolling_window' },
  });

  // Added before the widgets it narrows, so that it stands above them. Their ids do not exist yet,
  // which is why the connection is made in a separate step below.
  const projectFilter = addFilter(dashboard, tab, 'Projects', projects, [
    ['status', 'is_any_of'],
    ['priority', 'is_any_of'],
    ['project_lead', 'has_any_of'],
    ['client', 'has_any_of'],
  ]);
  const budget = dashboard.add(tab, 'progress-widget', 'Budget Booked This Year', {
    ...figure(projects, 'sum budget'),
    goal: '750000',
    bar_color: '#3EAC40',
  });
  const margin = dashboard.add(tab, 'progress-widget', 'Average Margin', {
    ...figure(projects, 'avg margin'),
    goal: '30',
    bar_color: '#883CD0',
  });
  const byStatus = chart('Projects by Status', projects, 'donut', 'status', 'count title');
  const byPriority = chart('Budget by Priority', projects, 'column', 'priority', 'sum budget');
  // Only the drill_in part of recordsOf is spread here, because a list widget keeps its filter and
  // field windows at the top level of its params.
  const list = dashboard.add(tab, 'list-view-widget', 'Projects', {
    ...recordsOf(projects, projectFields).drill_in,
    aggregates: {},
    application: projects.id,
    solution: projects.solution,
    display_options: {
      allow_inline_edit: true,
      allow_open_record: true,
      display_toolbar: true,
      records_limit: { enabled: true, limit: 10 },
    },
    group_by_window: { group: [], collapsed: {} },
    view_type: 'grid',
  });
  // Every widget in this list measures or shows projects, the same application that the filter's
  // presets take their fields from.
  dashboard.connect(projectFilter, [budget, margin, byStatus, byPriority, list]);

  const taskFilter = addFilter(dashboard, tab, 'Tasks', tasks, [
    ['is_blocked', 'is'],
    ['assigned_to', 'has_any_of'],
  ]);
  // The array is evaluated before connect runs, so both task charts are already stored when their
  // ids reach the filter. They stand directly below it, in the order written here.
  dashboard.connect(taskFilter, [
    chart('Tasks by Status', tasks, 'bar', 'status', 'count title'),
    chart('Tasks by Priority', tasks, 'pie', 'priority', 'count title'),
  ]);
}

/**
 * Builds the presets from pairs of field slug and comparison, and returns the id of the widget so
 * that the caller can connect it.
 */
function addFilter(
  dashboard: DashboardBuilder,
  tab: string,
  name: string,
  application: Application,
  presets: [field: string, comparison: string][],
) {
  // Label and choices are read from the application's own structure, so they follow a change to
  // the field. For 'priority' the preset offers the value of each choice of that field. A slug
  // that the structure lacks would still give a preset, but with an empty label.
  const dynamic_presets = presets.map(([slug, comparison]) => {
    const field = application.structure.find((item) => item.slug === slug);
    return {
      id: newId(),
      label: field?.label ?? '',
      field: slug,
      comparison,
      allowed_selections: choicesOf(field?.params).map((choice) => choice.value),
      selection_mode: 'multiple',
    };
  });
  return dashboard.add(tab, 'filter-widget', name, {
    show_name: true,
    solution: application.solution,
    application: application.id,
    preset_type: 'dynamic',
    dynamic_presets,
    filter_group: { operator: 'and', conditions: [] },
  });
}
