import { makeField } from '../applications/newApplication.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Field, RecordData } from '../data/types.ts';
import { paragraphs, richValue } from '../documents/richText.ts';
import { priorityChoices, statusChoices } from '../fields/registry.ts';
import { ago, day, moment, noDate } from './dates.ts';
import type { Team } from './people.ts';
import { illustration, storeFile } from './pictures.ts';
import { SolutionBuilder, filteredBy, groupedBy, highlighted, sortedBy } from './SolutionBuilder.ts';

type Client = [
  name: string,
  contact: [string, string],
  street: string,
  city: string,
  state: string,
  country: string,
  latitude: number,
  longitude: number,
];

const clients: Client[] = [
  ['Cascade Outdoor Co.', ['Megan', 'Holt'], '1020 NW Glisan St', 'Portland', 'OR', 'US', 45.5266, -122.6819],
  [
    'Brightwater Credit Union',
    ['Daniel', 'Reyes'],
    '411 Union St',
    'Seattle',
    'WA',
    'US',
    47.6092,
    -122.3341,
  ],
  ['Olive & Thyme', ['Chiara', 'Conti'], '2200 Market St', 'San Francisco', 'CA', 'US', 37.7655, -122.4313],
  ['Pinegrove Clinics', ['Susan', 'Abbott'], '55 Maple Ave', 'Boise', 'ID', 'US', 43.6166, -116.2009],
  ['Lumen Bikes', ['Oscar', 'Lind'], 'Götgatan 31', 'Stockholm', '', 'SE', 59.3158, 18.0716],
  ['Fielding & Rowe', ['Amelia', 'Rowe'], '14 Clerkenwell Green', 'London', '', 'GB', 51.5229, -0.1056],
  ['Kiezkaffee', ['Lena', 'Brandt'], 'Oranienstraße 25', 'Berlin', '', 'DE', 52.5018, 13.4183],
  ['Terraza Hotels', ['Carlos', 'Ibarra'], 'Calle de Alcalá 42', 'Madrid', '', 'ES', 40.4183, -3.6962],
  ['Wexford Museum', ['Ciara', 'Doyle'], '3 Merrion Row', 'Dublin', '', 'IE', 53.3383, -6.2543],
  ['Sierra Solar', ['Ben', 'Whitaker'], '780 Capitol Mall', 'Sacramento', 'CA', 'US', 38.5795, -121.5017],
  ['Granite Peak Brewing', ['Holly', 'Barnes'], '18 Wazee St', 'Denver', 'CO', 'US', 39.7531, -104.9994],
  ['Atlas Language School', ['Julien', 'Moreau'], '12 Rue des Archives', 'Paris', '', 'FR', 48.8583, 2.3553],
  [
    'Harvest Table Markets',
    ['Denise', 'Coleman'],
    '900 N Michigan Ave',
    'Chicago',
    'IL',
    'US',
    41.8995,
    -87.6243,
  ],
  ['Juniper Books', ['Peter', 'Hale'], '6 Newbury St', 'Boston', 'MA', 'US', 42.3525, -71.0725],
  ['Solstice Yoga', ['Anika', 'Shah'], '301 Congress Ave', 'Austin', 'TX', 'US', 30.2648, -97.7437],
  ['Northline Rail', ['Marek', 'Zielinski'], 'ul. Długa 17', 'Krakow', '', 'PL', 50.0653, 19.9406],
  ['Vela Sailing Club', ['Giulia', 'Ferri'], 'Via Garibaldi 9', 'Genoa', '', 'IT', 44.4112, 8.9326],
  ['Mosaic Dental', ['Rachel', 'Stein'], '250 Pearl St', 'Boulder', 'CO', 'US', 40.0176, -105.2797],
  ['Hinterland Coffee', ['Noah', 'Perry'], '77 Hawthorne Blvd', 'Portland', 'OR', 'US', 45.512, -122.6587],
  ['Cedar & Stone', ['Ingrid', 'Vos'], 'Prinsengracht 263', 'Amsterdam', '', 'NL', 52.3752, 4.884],
];

const projects = [
  'Trail finder website',
  'Mobile banking redesign',
  'Autumn menu campaign',
  'Patient portal',
  'City bike launch film',
  'Annual report',
  'Loyalty card and app',
  'Booking flow for Terraza Madrid',
  'Celtic gold exhibition',
  'Solar calculator',
  'Taproom signage',
  'Course catalogue',
  'Seasonal packaging',
  'Online shop relaunch',
  'Studio photography',
  'Timetable app',
  'Regatta identity',
  'Appointment reminders',
  'Single-origin labels',
  'Spring furniture catalogue',
  'Member newsletter',
  'Accessibility review',
  'Brand guidelines',
  'Donation campaign',
  'Customer survey',
  'Intranet for store managers',
];

const steps = [
  'Kick-off workshop',
  'Interview five customers',
  'Draft the sitemap',
  'Wireframes for the main flow',
  'Visual direction, two routes',
  'Write the home page copy',
  'Build the component library',
  'Set up hosting',
  'Photo shoot',
  'Test with members',
  'Fix findings from the test',
  'Translate the texts',
  'Prepare the hand-over',
  'Final review with the client',
  'Go live',
];

const industries = ['Retail', 'Finance', 'Hospitality', 'Health', 'Culture', 'Education', 'Energy'];

const colors = ['#3A86FF', '#3EAC40', '#FF9210', '#883CD0', '#EC506E', '#17C4C4', '#6A849B', '#FFB938'];

export function choices(labels: string[]) {
  return labels.map((label, index) => ({
    label,
    value: label.toLowerCase().replace(/[^a-z0-9]+/g, '_'),
    value_color: colors[index % colors.length],
    value_order: index + 1,
  }));
}

/** Clients, their projects and the tasks of these, linked to one another. */
export function seedClientProjects(data: PlatformData, team: Team) {
  const builder = SolutionBuilder.start(data, team, {
    name: 'Client Projects',
    color: '#3A86FF',
    icon: 'rocket',
    description: 'Everything we do for our clients, from the first call to the hand-over.',
    owners: [0, 1],
  });
  const { random, members } = builder;
  const tagIds = builder.tags(['Website', 'Branding', 'Print', 'Mobile', 'Research', 'Rush', 'Retainer']);

  const projectTable = builder.table('Projects', 'clipboard-list', projectFields());
  const taskTable = builder.table('Tasks', 'list-check', taskFields(projectTable.id));
  const clientTable = builder.table('Clients', 'handshake', clientFields(projectTable.id));
  const completed = data.applications.update(projectTable.id, {
    structure: projectTable.structure.map((field) =>
      withTargets(field, clientTable.id, taskTable.id, taskTable.structure),
    ),
  });

  const clientRecords = clients.map((client, index) =>
    builder.record(clientTable, clientValues(client, index)),
  );
  const projectRecords = projects.map((title, index) => {
    const status = random.pick(['backlog', 'in_progress', 'in_progress', 'ready_for_review', 'complete']);
    const start = random.whole(-70, 10);
    const cover = index % 3 === 0 ? [storeFile(data, `${title}.svg`, illustration(index, title))] : [];
    const record = builder.record(completed, {
      title,
      status,
      priority: random.pick(priorityChoices).value,
      assigned_to: random.some(members.slice(0, 12), random.whole(1, 3)),
      project_lead: [members[index % 5]],
      due_date: { from_date: day(start), to_date: day(start + random.whole(20, 80)) },
      phase: { from_date: day(start), to_date: day(start + random.whole(5, 20)) },
      budget: String(random.whole(4, 90) * 500),
      margin: String(random.whole(8, 42)),
      progress: status === 'complete' ? 100 : status === 'backlog' ? 0 : random.whole(2, 18) * 5,
      tags: random.some(tagIds, random.whole(1, 2)),
      brief: richValue(
        paragraphs(
          `${title}: what the client needs and by when.`,
          'Goals, audience and constraints are agreed with the client.',
        ),
      ),
      files: cover,
      team_vote: {
        votes: random
          .some(members, random.whole(0, 6))
          .map((user_id) => ({ user_id, date: day(-3).date.slice(0, 10) })),
      },
    });
    builder.link(record, 'client', [clientRecords[index % clientRecords.length] as RecordData]);
    return record;
  });
  projectRecords.forEach((project, index) => {
    const finished = (project.status as { value: string }).value === 'complete';
    steps.slice(index % 5, (index % 5) + random.whole(1, 3)).forEach((title) => {
      const task = builder.record(taskTable, taskValues(builder, title, finished));
      builder.link(task, 'project', [project]);
    });
  });
  addReports(builder, { projectTable: completed, taskTable, clientTable });
  const reports = data.reports.group(projectTable.id).map((report) => report.id);
  return { builder, projectTable: completed, taskTable, clientTable, projectRecords, reports };
}

function projectFields() {
  return [
    makeField('title', 'Project', 'recordtitlefield', { primary: true, required: true }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('priority', 'Priority', 'singleselectfield', { choices: priorityChoices }),
    makeField('client', 'Client', 'linkedrecordfield', {
      symmetric_field: 'projects',
      entries_allowed: 'single',
    }),
    makeField('project_lead', 'Project Lead', 'userfield', { entries_allowed: 'single' }),
    makeField('assigned_to', 'Team', 'userfield'),
    makeField('due_date', 'Due Date', 'duedatefield', { linked_field: 'status' }),
    makeField('phase', 'Concept Phase', 'daterangefield'),
    makeField('budget', 'Budget', 'currencyfield', { precision: 0 }),
    makeField('margin', 'Margin', 'percentfield'),
    makeField('profit', 'Expected Profit', 'formulafield', {
      formula: '{budget} * {margin} / 100',
      target_field_structure: makeField('profit', 'Expected Profit', 'currencyfield', { precision: 0 }),
    }),
    makeField('progress', 'Progress', 'percentcompletefield'),
    makeField('tasks', 'Tasks', 'linkedrecordfield', { symmetric_field: 'project' }),
    makeField('task_count', 'Number of Tasks', 'countfield', { linked_field: 'tasks' }),
    makeField('estimated', 'Estimated Time', 'rollupfield', {
      linked_field: 'tasks',
      field_selection: 'estimate',
      function: 'sum',
    }),
    makeField('client_city', 'Client Address', 'lookupfield', {
      linked_field: 'client',
      field_selection: 'address',
    }),
    makeField('tags', 'Tags', 'tagsfield'),
    makeField('brief', 'Brief', 'richtextareafield'),
    makeField('files', 'Files', 'filefield'),
    makeField('team_vote', 'Favorite of the Team', 'votefield'),
  ];
}

/** The parameters that name tables which do not exist before this one. */
function withTargets(field: Field, clientTable: string, taskTable: string, taskStructure: Field[]): Field {
  const estimate = taskStructure.find((item) => item.slug === 'estimate');
  const added: { [slug: string]: { [key: string]: unknown } } = {
    client: { linked_application: clientTable },
    tasks: { linked_application: taskTable },
    task_count: { target_application: taskTable, valid: true },
    estimated: {
      target_application: taskTable,
      rollup_field: estimate,
      target_field_structure: estimate,
      valid: true,
    },
    client_city: {
      target_application: clientTable,
      target_field_structure: makeField('address', 'Address', 'addressfield'),
      valid: true,
    },
  };
  return { ...field, params: { ...field.params, ...added[field.slug] } };
}

function taskFields(projectTable: string) {
  const text = (slug: string, label: string, type: string) => makeField(slug, label, type);
  return [
    makeField('title', 'Task', 'recordtitlefield', { primary: true, required: true }),
    makeField('project', 'Project', 'linkedrecordfield', {
      linked_application: projectTable,
      symmetric_field: 'tasks',
      entries_allowed: 'single',
    }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('priority', 'Priority', 'singleselectfield', { choices: priorityChoices }),
    makeField('assigned_to', 'Assigned To', 'userfield', { entries_allowed: 'single' }),
    makeField('due_date', 'Due Date', 'duedatefield', { linked_field: 'status' }),
    makeField('estimate', 'Estimate', 'durationfield'),
    makeField('time_spent', 'Time Spent', 'timetrackingfield'),
    makeField('checklist', 'Checklist', 'checklistfield'),
    makeField('deliverables', 'Deliverables', 'subitemsfield', {
      structure: [
        text('name', 'Name', 'textfield'),
        makeField('state', 'State', 'singleselectfield', { choices: choices(['Open', 'Sent', 'Approved']) }),
        text('pages', 'Pages', 'numberfield'),
      ],
      visible_fields: ['name', 'state', 'pages'],
      field_views: [{ visible_fields: ['name', 'state', 'pages'], sort_data: [] }],
    }),
    makeField('is_blocked', 'Blocked', 'yesnofield', { color: '#FF5757', display_format: 'flag' }),
    makeField('notes', 'Notes', 'textareafield'),
  ];
}

function taskValues({ random, members }: SolutionBuilder, title: string, isFinished: boolean) {
  const status = isFinished
    ? 'complete'
    : random.pick(['backlog', 'in_progress', 'ready_for_review', 'complete']);
  const assignee = random.pick(members.slice(0, 9));
  const due = random.whole(-15, 25);
  const log = (daysAgo: number) => ({
    user_id: assignee,
    date_time: ago(daysAgo),
    duration: random.whole(2, 16) * 900,
    note: random.pick(['', 'First draft', 'Call with the client', 'Corrections']),
    time_range: null,
  });
  const item = (text: string, index: number) => ({
    id: `item-${index}-${random.whole(1000, 9999)}`,
    content: richValue(paragraphs(text)),
    completed: status === 'complete' || (status !== 'backlog' && index === 0),
    completed_at: null,
    assignee: index === 1 ? assignee : null,
    due_date: null,
  });
  return {
    title,
    status,
    priority: random.pick(priorityChoices).value,
    assigned_to: random.chance(0.9) ? [assignee] : [],
    due_date: random.chance(0.85)
      ? { from_date: noDate, to_date: random.chance(0.2) ? moment(due, 15) : day(due) }
      : { from_date: noDate, to_date: noDate },
    estimate: random.whole(1, 24) * 1800,
    time_spent: { time_track_logs: status === 'backlog' ? [] : [log(3), log(1)] },
    checklist: { items: ['Collect the material', 'Agree on the scope', 'Show a first version'].map(item) },
    deliverables: {
      items: random.chance(0.5)
        ? [
            { name: 'Presentation', state: 'sent', pages: random.whole(8, 40) },
            { name: 'Summary', state: 'open', pages: 2 },
          ]
        : [],
    },
    is_blocked: random.chance(0.12),
    notes: random.chance(0.4) ? 'The client prefers short calls in the morning.' : '',
  };
}

function clientFields(projectTable: string) {
  return [
    makeField('title', 'Company', 'recordtitlefield', { primary: true, required: true }),
    makeField('contact', 'Contact', 'fullnamefield'),
    makeField('email', 'Email', 'emailfield', { unique: true }),
    makeField('phone', 'Phone', 'phonefield'),
    makeField('website', 'Website', 'linkfield'),
    makeField('industry', 'Industry', 'singleselectfield', { choices: choices(industries) }),
    makeField('services', 'Services', 'multipleselectfield', {
      choices: choices(['Design', 'Development', 'Content', 'Photo']),
    }),
    makeField('address', 'Address', 'addressfield'),
    makeField('social', 'Social Networks', 'socialnetworkfield'),
    makeField('brand_colors', 'Brand Colors', 'colorpickerfield'),
    makeField('satisfaction', 'Satisfaction', 'ratingfield'),
    makeField('client_since', 'Client Since', 'datefield'),
    makeField('projects', 'Projects', 'linkedrecordfield', {
      linked_application: projectTable,
      symmetric_field: 'client',
    }),
    makeField('total_budget', 'Total Budget', 'rollupfield', {
      linked_field: 'projects',
      field_selection: 'budget',
      function: 'sum',
      target_application: projectTable,
      rollup_field: makeField('budget', 'Budget', 'currencyfield', { precision: 0 }),
      target_field_structure: makeField('budget', 'Budget', 'currencyfield', { precision: 0 }),
      valid: true,
    }),
    makeField('contract', 'Contract Signature', 'signaturefield'),
    makeField('open_website', 'Open Website', 'buttonfield', {
      button_label: 'Open website',
      color: '#3A86FF',
      display_format: 'colored_pill',
      button_actions_params: { open_url: { url_type: 'static', static_url: 'https://example.com' } },
    }),
  ];
}

function clientValues(
  [name, [first_name, last_name], street, city, state, country, latitude, longitude]: Client,
  index: number,
) {
  const host = `${name.toLowerCase().replace(/[^a-z]+/g, '')}.example`;
  const handle = host.split('.')[0] ?? '';
  return {
    title: name,
    contact: { title: '', first_name, middle_name: '', last_name },
    email: [`${first_name.toLowerCase()}@${host}`],
    phone: [
      { phone_country: 'US', phone_number: `(503) 555-02${10 + index}`, phone_extension: '', phone_type: 1 },
    ],
    website: [`https://www.${host}`],
    industry: choices(industries)[index % industries.length]?.value,
    services: ['design', 'development', 'content', 'photo'].filter(
      (_, position) => (index + position) % 3 !== 0,
    ),
    address: {
      location_address: street,
      location_address2: '',
      location_city: city,
      location_state: state,
      location_zip: '',
      location_country: country,
      location_latitude: String(latitude),
      location_longitude: String(longitude),
    },
    social: {
      instagram_username: handle,
      linkedin_username: handle,
      facebook_username: '',
      twitter_username: '',
    },
    brand_colors: [
      { name: 'Primary', value: colors[index % colors.length]?.toUpperCase() },
      { name: '', value: colors[(index + 3) % colors.length]?.toUpperCase() },
    ],
    satisfaction: (index % 3) + 3,
    client_since: day(-200 - index * 45),
    contract: index % 2 ? { text: `${first_name} ${last_name}`, image_base64: '', drawing: [] } : null,
  };
}

type Tables = {
  [name in 'projectTable' | 'taskTable' | 'clientTable']: ReturnType<SolutionBuilder['table']>;
};

function addReports(builder: SolutionBuilder, { projectTable, taskTable, clientTable }: Tables) {
  const main = [
    'title',
    'status',
    'priority',
    'client',
    'project_lead',
    'assigned_to',
    'due_date',
    'progress',
    'budget',
    'tags',
  ];
  const folder = builder.folder(projectTable, 'Planning', 1);
  builder.report(projectTable, 'All Projects', {
    fields: main,
    state: { ...sortedBy(['due_date']), ...highlighted('#F1273F', 'priority', 'is', 'urgent') },
  });
  builder.report(projectTable, 'By Status', {
    fields: main,
    state: { ...groupedBy('status'), ...sortedBy(['title']) },
  });
  builder.report(projectTable, 'Project Board', {
    view_mode: 'kanban',
    fields: ['title', 'client', 'project_lead', 'due_date', 'progress'],
    state: {
      stackByWindow: { columnFieldSlug: 'status', swimlaneFieldSlug: null, opened: false },
      cardSizeWindow: { size: 'm' },
    },
  });
  builder.report(projectTable, 'Portfolio', {
    view_mode: 'card',
    fields: ['title', 'client', 'tags', 'progress'],
    state: { coverWindow: 'files', cardSizeWindow: { size: 'm' } },
  });
  builder.report(projectTable, 'Project Calendar', {
    view_mode: 'calendar',
    parent_folder: folder.id,
    fields: ['title', 'status', 'client'],
    state: calendarOf(['due_date', '#3A86FF'], ['phase', '#FF9210']),
  });
  builder.report(projectTable, 'Money', {
    parent_folder: folder.id,
    fields: ['title', 'client', 'budget', 'margin', 'profit', 'task_count', 'estimated', 'client_city'],
    state: sortedBy(['budget', 'desc']),
  });
  builder.report(taskTable, 'All Tasks', {
    fields: [
      'title',
      'project',
      'status',
      'priority',
      'assigned_to',
      'due_date',
      'estimate',
      'time_spent',
      'checklist',
      'is_blocked',
    ],
    state: sortedBy(['due_date']),
  });
  builder.report(taskTable, 'Task Board', {
    view_mode: 'kanban',
    fields: ['title', 'project', 'assigned_to', 'due_date', 'priority'],
    state: { stackByWindow: { columnFieldSlug: 'status', swimlaneFieldSlug: 'priority', opened: false } },
  });
  builder.report(taskTable, 'Open Tasks by Person', {
    fields: ['title', 'project', 'status', 'due_date', 'deliverables'],
    state: {
      ...groupedBy('assigned_to', 'status'),
      ...filteredBy('and', ['status', 'is_not_completed']),
    },
  });
  builder.report(taskTable, 'Task Calendar', {
    view_mode: 'calendar',
    fields: ['title', 'assigned_to'],
    state: calendarOf(['due_date', '#3EAC40']),
  });
  builder.report(clientTable, 'All Clients', {
    fields: [
      'title',
      'contact',
      'email',
      'phone',
      'website',
      'industry',
      'services',
      'satisfaction',
      'projects',
      'total_budget',
      'open_website',
    ],
    state: sortedBy(['title']),
  });
  builder.report(clientTable, 'Client Map', {
    view_mode: 'map',
    fields: ['title', 'address', 'industry'],
    state: { locationByWindow: { selectedFieldSlug: 'address' } },
  });
  builder.report(clientTable, 'Brand Book', {
    fields: ['title', 'brand_colors', 'social', 'client_since', 'contract', 'address'],
    state: groupedBy('industry'),
  });
}

export function calendarOf(...fields: [slug: string, color: string][]) {
  return {
    calendarFieldsWindow: {
      fields: fields.map(([slug, color]) => ({ slug, color })),
      viewDates: { start: null, end: null },
      showRecordsList: false,
      viewType: 'dayGridMonth',
      viewDate: null,
    },
  };
}
