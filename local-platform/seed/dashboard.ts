/*
 * Creates one report in dashboard mode on the projects application, then stores its widgets on two
 * tabs. Small nested helpers prepare the parameters: figure describes one measured number, chart
 * builds on figure, and listOf supplies the list settings that both figures and the project list
 * use. Everything ends in add, which writes to the widgets store and takes the next position from
 * a shared counter, so the order of the calls is the order from top to bottom. The report has to
 * exist before the first add, because each widget stores its id.
 */
import { newId } from '../data/ids.ts';
import type { Application, JsonObject } from '../data/types.ts';
import { paragraphs } from '../documents/richText.ts';
import type { SolutionBuilder } from './SolutionBuilder.ts';

/**
 * Holds no conditions, so a figure built with it measures without narrowing. The same object is
 * referenced by several figures rather than copied here, so it must not be changed in place.
 */
const emptyFilter = { operator: 'and', fields: [] };

/** A dashboard of all projects, with numbers, charts, a list and texts. */
export function seedDashboard(builder: SolutionBuilder, projects: Application, tasks: Application) {
  const { data, solution } = builder;
  // The ids are made before the report because they are needed twice: in its list of tabs, and in
  // each widget to say which tab it belongs to.
  const [overview, together] = [newId(), newId()];
  const report = builder.report(projects, 'Studio Dashboard', {
    view_mode: 'dashboard',
    dashboard: {
      tabs: {
        enabled: true,
        tabs: [
          { id: overview, name: 'Overview', order: 0 },
          { id: together, name: 'Together', order: 1 },
        ],
      },
      footer: {
        enabled: true,
        layout: 'simple',
        logo: null,
        tagline: {
          primary: paragraphs('Made with care at Northstar Studio'),
          secondary: paragraphs('© Northstar Studio'),
        },
        links: { columns: [], items: [{ label: 'Website', url: 'https://www.northstar.example' }] },
        social_networks: [
          { social_network: 'linkedin', url: 'https://www.linkedin.example/northstar' },
          { social_network: 'email', url: 'hello@northstar.example' },
        ],
      },
    },
  });

  // Counts across both tabs and does not start again for the second one. The nine widgets of the
  // first tab take 0 to 8, so the banner that opens the second tab gets 9.
  let row = 0;
  // The rest argument is spread last and therefore wins over every default above it. It is also
  // the way to set keys on the widget itself, next to params instead of inside them.
  const add = (tab: string, widget_type: string, name: string, params: JsonObject, rest: JsonObject = {}) => {
    // Matches a part of the type, so 'simple-banner-widget' counts as text and hides its name.
    // 'text-block-widget' contains none of the three words and keeps its name visible.
    const isText = /divider|banner|heading/.test(widget_type);
    data.widgets.put({
      id: newId(),
      report: report.id,
      tab,
      widget_type,
      name,
      params,
      position_x: 0,
      position_y: row++,
      width: 6,
      height: 4,
      show_name: !isText,
      show_description: false,
      description_doc: {},
      ...rest,
    });
  };

  // Returns a new object on each call, so no two widgets share their list settings. The same shape
  // serves as the drill-in of a figure and, spread out, as the settings of the list widget.
  const listOf = (visible_fields: string[]) => ({
    filter_window: { opened: false, new_filters: { operator: 'and', conditions: [] } },
    spotlight_window: { spotlights: [] },
    fields_window: { fixed_fields_count: 1, columns_width: {}, collapsed: [], visible_fields },
  });
  // Used for the drill-in of project figures and for the project list, so both show the same
  // columns in the same order.
  const projectFields = ['title', 'status', 'client', 'due_date', 'budget'];
  // The columns of the drill-in are chosen by object identity: only the very object passed in as
  // projects gets the project columns, and another copy of that application would get the task
  // columns. Without a filter argument the figure falls back to the empty filter.
  const figure = (
    application: Application,
    function_type: string,
    field_slug: string,
    filter: JsonObject = emptyFilter,
  ) => ({
    application: application.id,
    solution: solution.id,
    function_type,
    field_slug,
    filter,
    drill_in: listOf(
      application === projects ? projectFields : ['title', 'status', 'assigned_to', 'due_date'],
    ),
  });
  // Spread after a figure in the summary cards. The two share no keys, so neither overwrites the
  // other.
  const card = {
    color: null,
    alignment: 'center',
    background_color: null,
    appearance: 'modern',
    size: 'm',
    mode: 'dynamic',
  };
  // Describes a chart with one value and one category. For 'Budget by Priority' the slug 'budget'
  // appears both as the figure's field_slug and in values, with 'sum' as its aggregation type,
  // while 'priority' becomes the only category. No filter is passed on, so the chart starts from
  // the empty one.
  const chart = (
    application: Application,
    chart_type: string,
    category: string,
    slug: string,
    type: string,
  ) => ({
    ...figure(application, '', slug),
    chart_type,
    values: [
      {
        id: newId(),
        slug,
        aggregation: { type, nested_option: null },
        color: { background: '#3A86FF', font: '#FFFFFF' },
      },
    ],
    categories: [{ slug: category, nested_option: null, additional_option: null }],
    source: null,
    benchmarks: { collapsed: false, values: [] },
    advanced_options: { collapsed: true, value: { show_data_labels: true, show_dots: true } },
  });
  // The comparison says everything by itself, which is why its value is null. Both summary cards
  // use this object, so they describe the same set of projects.
  const open = {
    operator: 'and',
    fields: [{ field: 'status', comparison: 'is_not_completed', value: null }],
  };

  const filterId = newId();
  add(overview, 'heading-widget', 'Welcome', {
    content: paragraphs('How the studio is doing'),
    color: 'no-color',
  });
  add(overview, 'summary-card-widget', 'Open Projects', {
    ...figure(projects, 'count', 'title', open),
    ...card,
  });
  add(overview, 'summary-card-widget', 'Budget of Open Projects', {
    ...figure(projects, 'sum', 'budget', open),
    ...card,
  });
  add(overview, 'progress-widget', 'Budget Booked This Year', {
    ...figure(projects, 'sum', 'budget'),
    goal: '750000',
    bar_color: '#3EAC40',
  });
  add(overview, 'comparison-widget', 'New Tasks', {
    ...figure(tasks, 'count', 'title'),
    time_frame: { date_field: 'first_created', period: 'monthly', window: 'rolling_window' },
  });
  add(overview, 'filter-widget', 'Show', {
    show_name: true,
    solution: solution.id,
    application: projects.id,
    preset_type: 'dynamic',
    dynamic_presets: [
      {
        id: filterId,
        label: 'Priority',
        field: 'priority',
        comparison: 'is_any_of',
        allowed_selections: [],
        selection_mode: 'multiple',
      },
    ],
    connected_widgets: [],
  });
  // The null value goes through the rest argument and so lands on the widget, beside params.
  add(overview, 'chart-widget', 'Projects by Status', chart(projects, 'donut', 'status', 'title', 'count'), {
    value: null,
  });
  add(
    overview,
    'chart-widget',
    'Budget by Priority',
    chart(projects, 'column', 'priority', 'budget', 'sum'),
    { value: null },
  );
  // Here the list settings are spread to the top level of the params, whereas a figure keeps them
  // under drill_in. The limit of 10 applies to the records of this widget only.
  add(overview, 'list-view-widget', 'Projects', {
    ...listOf(projectFields),
    aggregates: {},
    application: projects.id,
    solution: solution.id,
    display_options: {
      allow_inline_edit: true,
      allow_open_record: true,
      display_toolbar: true,
      records_limit: { enabled: true, limit: 10 },
    },
    group_by_window: { group: [], collapsed: {} },
    view_type: 'grid',
  });

  // Each row is name, time zone id and offset, in the order in which the world clock takes them
  // apart below. The offsets are those of standard time. Osaka uses the zone id of Tokyo because
  // the time zone database has no entry of its own for it.
  const cities = [
    ['Portland', 'America/Los_Angeles', '-08:00'],
    ['London', 'Europe/London', '+00:00'],
    ['Berlin', 'Europe/Berlin', '+01:00'],
    ['Osaka', 'Asia/Tokyo', '+09:00'],
  ];
  // Taken from the UTC year at the time of seeding. A run during 2030 gives 2031 and a target date
  // of '2031-01-01'.
  const nextYear = new Date().getUTCFullYear() + 1;
  const background = { type: 'color', color: '#3A86FF', fit: 'cover' };
  const button = {
    label: 'Visit the website',
    background_color: '#0C41F3',
    action: 'link_to_external_url',
    text_color: 'light',
    url: 'https://www.northstar.example',
    open_in: 'new_tab',
  };
  add(together, 'simple-banner-widget', 'Banner', {
    action_buttons: { size: 'medium', alignment: 'center', items: [button] },
    background,
    content: paragraphs('Summer party on the roof: bring a friend'),
    spacing: { padding: 'm', widget_width: 'full_width' },
  });
  // The position in the array becomes sort_order, from 0 for Portland to 3 for Osaka, so
  // reordering the rows reorders the clocks.
  add(together, 'world-clock-widget', 'Our Offices', {
    cities: cities.map(([timezone_name, timezone_id, timezone_gmt], sort_order) => ({
      sort_order,
      timezone_gmt,
      timezone_id,
      timezone_name,
    })),
  });
  add(together, 'countdown-widget', 'Until New Year', {
    countdown_color: '#883CD0',
    target_date: `${nextYear}-01-01`,
    target_time: '00:00',
    display_units: { seconds: true, minutes: true, hours: true, days: true, weeks: false, months: false },
    target_reached: { text: 'Happy New Year!', style: 'displaytext' },
  });
  add(together, 'text-block-widget', 'House Rules', {
    content: paragraphs('Be kind. Be on time.', 'Leave the kitchen as you would like to find it.'),
  });
  add(together, 'divider-widget', 'Divider', { color: '#6A849B', label: 'Good to know' });
  add(together, 'faq-widget', 'Questions and Answers', {
    layout: 'one_column',
    display: 'accordion',
    items: [
      {
        question: 'Who can approve expenses?',
        answer: paragraphs('Everybody up to 100 dollars, Priya above that.'),
      },
      {
        question: 'Where are the templates?',
        answer: paragraphs('In the Marketing & Events solution, under Content Calendar.'),
      },
    ],
  });
  return report;
}
