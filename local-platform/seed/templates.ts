/*
 * Creates a user and a template workspace, then turns each plan into a solution with tables,
 * sample records and two reports per table, and registers it as a template. The user is needed for
 * the workspace, and the workspace's account and member are needed by the builders, so these steps
 * cannot be swapped. Groups and categories are stored before the templates that name them. The
 * plans share one account, while each gets a builder of its own.
 */
import { newWorkspace } from '../accounts/newWorkspace.ts';
import { makeField } from '../applications/newApplication.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import { priorityChoices, statusChoices } from '../fields/registry.ts';
import { newUser } from '../users/newUser.ts';
import { choices } from './choices.ts';
import { day, noDate } from './dates.ts';
import { SolutionBuilder } from './SolutionBuilder.ts';
import { groupedBy, sortedBy } from './viewSettings.ts';

/**
 * A table is given as its label and the titles of its records. `category` has to be the id of an
 * entry in `categories`; the type accepts any string.
 */
type Plan = [
  name: string,
  icon: string,
  color: string,
  category: string,
  text: string,
  tables: [string, string[]][],
];

/**
 * The order counts, because `seedTemplates` features the first three plans. A plan inserted at the
 * top would push Sales Pipeline out of them.
 */
const plans: Plan[] = [
  [
    'Team Meetings',
    'comments',
    '#3A86FF',
    'teamwork',
    'Agendas, decisions and who does what until next time.',
    [
      ['Meetings', ['Weekly planning', 'Design review', 'Client status call', 'Retrospective']],
      ['Action Items', ['Send the minutes', 'Update the roadmap', 'Invite the new colleague']],
    ],
  ],
  [
    'Product Roadmap',
    'map',
    '#883CD0',
    'product',
    'Ideas, releases and what comes next.',
    [
      [
        'Features',
        ['Dark mode', 'Export to spreadsheet', 'Faster search', 'Shared calendars', 'Offline reading'],
      ],
      ['Releases', ['Spring release', 'Summer release']],
    ],
  ],
  [
    'Sales Pipeline',
    'chart-line',
    '#3EAC40',
    'customers',
    'Every deal from the first call to the signature.',
    [
      ['Deals', ['Office furniture for Lumen', 'Support contract Pinegrove', 'Website for Kiezkaffee']],
      ['Contacts', ['Megan Holt', 'Daniel Reyes', 'Lena Brandt']],
    ],
  ],
  [
    'Hiring',
    'user-plus',
    '#FF9210',
    'people',
    'Open positions, candidates and interviews.',
    [
      ['Positions', ['Illustrator', 'Office assistant']],
      ['Candidates', ['Clara Castro', 'Finn Fischer', 'Gita Grant']],
    ],
  ],
  [
    'Event Planning',
    'champagne-glasses',
    '#EC506E',
    'marketing',
    'Guests, suppliers and a schedule that holds.',
    [['Schedule', ['Send the invitations', 'Choose the menu', 'Sound check', 'Welcome drink']]],
  ],
  [
    'Bug Tracker',
    'bug',
    '#50515B',
    'product',
    'Reports from customers and what became of them.',
    [['Bugs', ['Logo is blurred in print', 'Login mail arrives late', 'Wrong total on page two']]],
  ],
];

/**
 * `group` refers to one of the two template groups that `seedTemplates` stores, so a new group has
 * to be added there as well.
 */
const categories: [id: string, name: string, group: string][] = [
  ['teamwork', 'Teamwork', 'work'],
  ['product', 'Product', 'work'],
  ['customers', 'Customers', 'business'],
  ['marketing', 'Marketing', 'business'],
  ['people', 'People', 'business'],
];

/** Solution templates, each in a workspace of its own, where it can be previewed. */
export function seedTemplates(data: PlatformData) {
  const maker = data.users.put(
    newUser(data, {
      email: 'templates@system.kavroplenx.test',
      first_name: 'KavroPlenx',
      last_name: 'Templates',
    }),
  );
  const { account, member } = newWorkspace(data, 'Template Library', maker, {
    slug: 'templates',
    is_template: true,
  });
  data.templateGroups.put({ id: 'work', name: 'Work' });
  data.templateGroups.put({ id: 'business', name: 'Business' });
  for (const [id, name, group] of categories) data.templateCategories.put({ id, name, group });

  plans.forEach(([name, icon, color, category, text, tables], index) => {
    const look = { name, color, icon, description: text, owners: [0] };
    const builder = SolutionBuilder.start(data, { account, members: [member] }, look);
    for (const [label, titles] of tables) {
      // The tables get the same fields whatever their plan, which lets the records and reports
      // below use fixed slugs.
      const table = builder.table(label, 'table', [
        makeField('title', 'Title', 'recordtitlefield', { primary: true, required: true }),
        makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
        makeField('priority', 'Priority', 'singleselectfield', { choices: priorityChoices }),
        makeField('area', 'Area', 'multipleselectfield', {
          choices: choices(['Planning', 'Design', 'Money', 'People']),
        }),
        makeField('assigned_to', 'Assigned To', 'userfield'),
        makeField('due_date', 'Due Date', 'duedatefield', { linked_field: 'status' }),
        makeField('notes', 'Notes', 'textareafield'),
      ]);
      for (const title of titles) {
        // `assigned_to` and `notes` are left without a value. The area is picked from a list
        // written out here, separate from the labels given to `choices` above, so the two lists
        // have to be kept in step. The due date has only an end, with an offset from 1 to 40, both
        // included.
        builder.record(table, {
          title,
          status: builder.random.pick(statusChoices).value,
          priority: builder.random.pick(priorityChoices).value,
          area: [builder.random.pick(['planning', 'design', 'money', 'people'])],
          due_date: { from_date: noDate, to_date: day(builder.random.whole(1, 40)) },
        });
      }
      // Both reports show these columns, which leave out `notes`. The label becomes part of their
      // names: `Deals` gives `All Deals` and `Deals by Status`.
      const fields = ['title', 'status', 'priority', 'area', 'assigned_to', 'due_date'];
      builder.report(table, `All ${label}`, { fields, state: sortedBy(['due_date']) });
      builder.report(table, `${label} by Status`, { fields, state: groupedBy('status') });
    }
    const { id } = builder.solution;
    // The template takes the id of its solution, so either can be found from the other. The one
    // text of the plan serves as both descriptions.
    data.templates.put({
      id,
      solution: id,
      account: account.id,
      name,
      description: text,
      short_description: text,
      categories: [category],
      is_featured: index < 3,
    });
  });
}
