/*
 * Creates the demo solution in which clients, projects and tasks refer to each other. The three
 * applications come first, and the project fields are completed once the ids of the other two are
 * known. Client records follow, then projects linked to them, then tasks linked to the projects,
 * and finally the reports. The result carries the builder, the applications, the project records
 * and the report ids, so that further seeding can build on them.
 */
import { layoutWithSections } from '../applications/layout.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { RecordData } from '../data/types.ts';
import { paragraphs, richValue } from '../documents/richText.ts';
import { priorityChoices } from '../fields/registry.ts';
import { clientFields, clients, clientValues } from './clients.ts';
import { day } from './dates.ts';
import type { Team } from './people.ts';
import { illustration, storeFile } from './pictures.ts';
import { addProjectReports } from './projectReports.ts';
import { projectFields, taskFields, taskValues, withTargets } from './projectTables.ts';
import { SolutionBuilder } from './SolutionBuilder.ts';

/**
 * Position matters: each title is paired with the client at the same index, so "Booking flow for
 * Terraza Madrid" at 7 meets Terraza Hotels. After the 20 clients the pairing starts over, and
 * project 20 goes to client 0.
 */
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

/** Linked applications of clients, projects and tasks. */
export function seedClientProjects(data: PlatformData, team: Team) {
  const builder = SolutionBuilder.start(data, team, {
    name: 'Client Projects',
    color: '#3A86FF',
    icon: 'rocket',
    description: 'Everything we do for our clients, from the first call to the hand-over.',
    owners: [0, 1],
  });
  // The same generator serves `builder.record`, so an extra draw anywhere in this function shifts
  // the values drawn after it.
  const { random, members } = builder;
  const tagIds = builder.tags(['Website', 'Branding', 'Print', 'Mobile', 'Research', 'Rush', 'Retainer']);

  // Projects go first because the fields of tasks and clients need this table's id. Its own
  // references to them have to wait for the update below.
  const projectTable = builder.table('Projects', 'clipboard-list', projectFields());
  const taskTable = builder.table('Tasks', 'list-check', taskFields(projectTable.id));
  const clientTable = builder.table('Clients', 'handshake', clientFields(projectTable.id));
  data.applications.update(clientTable.id, {
    structure_layout: layoutWithSections(clientTable.structure_layout, [
      { title: 'Contact', first: 'contact' },
      { title: 'Cooperation', first: 'industry' },
      { title: 'History', first: 'first_created', collapsed: true },
    ]),
  });
  // Closes the circle: the project fields receive the ids of clients and tasks, plus the task
  // structure. Records are built from the structure of the object passed in, so the code below
  // passes `completed` rather than `projectTable`.
  const completed = data.applications.update(projectTable.id, {
    structure: projectTable.structure.map((field) =>
      withTargets(field, clientTable.id, taskTable.id, taskTable.structure),
    ),
  });

  // Clients must exist before the projects, which are linked to them by index.
  const clientRecords = clients.map((client, index) =>
    builder.record(clientTable, clientValues(client, index)),
  );
  const projectRecords = projects.map((title, index) => {
    // `in_progress` is listed twice to give it double weight.
    const status = random.pick(['backlog', 'in_progress', 'in_progress', 'ready_for_review', 'complete']);
    // Days relative to today, negative for the past. Due date and phase share this start, and both
    // ends are counted from it.
    const start = random.whole(-70, 10);
    // Every third project, from index 0 on, gets a picture; the others have an empty file list.
    const cover = index % 3 === 0 ? [storeFile(data, `${title}.svg`, illustration(index, title))] : [];
    // Progress follows the status: 100 when complete, 0 in the backlog, otherwise a multiple of 5.
    // Budgets are multiples of 500 held as strings, so a draw of 4 becomes "2000".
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
    // Linked after creation, since `link` also enters the project on the client's side.
    builder.link(record, 'client', [clientRecords[index % clientRecords.length] as RecordData]);
    return record;
  });
  projectRecords.forEach((project, index) => {
    // `record` returns stored values, in which the status is an object and no longer the plain
    // string passed in.
    const finished = (project.status as { value: string }).value === 'complete';
    // Takes a short run of neighbouring steps. Project 7 starts at step 2, so a draw of 2 yields
    // "Draft the sitemap" and "Wireframes for the main flow".
    steps.slice(index % 5, (index % 5) + random.whole(1, 3)).forEach((title) => {
      const task = builder.record(taskTable, taskValues(builder, title, finished));
      builder.link(task, 'project', [project]);
    });
  });
  addProjectReports(builder, { projectTable: completed, taskTable, clientTable });
  // Read back from the store, so this has to follow `addProjectReports`.
  const reports = data.reports.group(projectTable.id).map((report) => report.id);
  return { builder, projectTable: completed, taskTable, clientTable, projectRecords, reports };
}
