import { newId } from '../../data/ids.ts';
import type { Application, Choice, JsonObject } from '../../data/types.ts';
import { paragraphs } from '../../documents/richText.ts';
import { chartParams } from './charts.ts';
import { type DashboardBuilder, recordsOf } from './DashboardBuilder.ts';

const everything = { operator: 'and', fields: [] };
const open = {
  operator: 'and',
  fields: [{ field: 'status', comparison: 'is_not_completed', value: null }],
};
const overdue = { operator: 'and', fields: [{ field: 'due_date', comparison: 'is_overdue', value: null }] };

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
  const figure = (application: Application, measure: string, filter: JsonObject = everything) => {
    const [function_type, field_slug] = measure.split(' ');
    const fields = application === projects ? projectFields : taskFields;
    return { ...recordsOf(application, fields), function_type, field_slug, filter };
  };

  dashboard.add(
    tab,
    'heading-widget',
    'Welcome',
    { content: paragraphs('How the studio is doing'), color: 'no-color' },
    { show_name: false },
  );
  const projectFilter = addFilter(dashboard, tab, 'Projects', projects, [
    ['status', 'is_any_of'],
    ['priority', 'is_any_of'],
    ['project_lead', 'has_any_of'],
    ['client', 'has_any_of'],
  ]);
  const ofProjects = [
    dashboard.add(tab, 'summary-card-widget', 'Open Projects', {
      ...figure(projects, 'count title', open),
      ...card,
    }),
    dashboard.add(tab, 'summary-card-widget', 'Budget of Open Projects', {
      ...figure(projects, 'sum budget', open),
      ...card,
      background_color: '#E7F0FE',
    }),
    dashboard.add(tab, 'progress-widget', 'Budget Booked This Year', {
      ...figure(projects, 'sum budget'),
      goal: '750000',
      bar_color: '#3EAC40',
    }),
    dashboard.add(
      tab,
      'chart-widget',
      'Projects by Status',
      chartParams({
        name: '',
        kind: 'donut',
        application: projects,
        by: ['status'],
        values: ['count title'],
      }),
      { value: null },
    ),
    dashboard.add(
      tab,
      'chart-widget',
      'Budget by Priority',
      chartParams({
        name: '',
        kind: 'column',
        application: projects,
        by: ['priority'],
        values: ['sum budget'],
      }),
      { value: null },
    ),
    dashboard.add(tab, 'list-view-widget', 'Projects', {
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
    }),
  ];
  dashboard.connect(projectFilter, ofProjects);

  const taskFilter = addFilter(dashboard, tab, 'Tasks', tasks, [
    ['is_blocked', 'is'],
    ['assigned_to', 'has_any_of'],
  ]);
  const ofTasks = [
    dashboard.add(tab, 'comparison-widget', 'New Tasks', {
      ...figure(tasks, 'count title'),
      time_frame: { date_field: 'first_created', period: 'monthly', window: 'rolling_window' },
    }),
    dashboard.add(tab, 'summary-card-widget', 'Overdue Tasks', {
      ...figure(tasks, 'count title', overdue),
      ...card,
      background_color: '#EC506E',
    }),
  ];
  dashboard.connect(taskFilter, ofTasks);
}

function addFilter(
  dashboard: DashboardBuilder,
  tab: string,
  name: string,
  application: Application,
  presets: [field: string, comparison: string][],
) {
  const dynamic_presets = presets.map(([slug, comparison]) => {
    const field = application.structure.find((item) => item.slug === slug);
    const choices = (field?.params.choices ?? []) as Choice[];
    return {
      id: newId(),
      label: field?.label ?? '',
      field: slug,
      comparison,
      allowed_selections: choices.map((choice) => choice.value),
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
