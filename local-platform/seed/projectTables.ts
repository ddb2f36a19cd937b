/*
 * Defines the fields of the project and task tables and makes up the values of a task record. The
 * two tables refer to each other, so they cannot both know the other when they are created:
 * `projectFields` leaves such references out, `withTargets` returns copies of those fields with
 * the references filled in, and `taskFields` takes the project table directly. `taskValues` draws
 * from the builder's seeded generator, so its results depend on the number and order of the draws.
 */
import { makeField } from '../applications/newApplication.ts';
import type { Field } from '../data/types.ts';
import { paragraphs, richValue } from '../documents/richText.ts';
import { priorityChoices, statusChoices } from '../fields/registry.ts';
import { choices } from './choices.ts';
import { ago, day, moment, noDate } from './dates.ts';
import type { SolutionBuilder } from './SolutionBuilder.ts';

/**
 * `client`, `tasks`, `task_count`, `estimated` and `client_city` get further parameters in
 * `withTargets`, which finds them by these slugs, so a renamed slug needs a renamed key there. The
 * formula refers to slugs as well: a budget of 2000 and a margin of 15 give 2000 * 15 / 100 = 300.
 */
export function projectFields() {
  return [
    makeField('title', 'Project', 'recordtitlefield', { primary: true, required: true }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('priority', 'Priority', 'singleselectfield', { choices: priorityChoices }),
    makeField('client', 'Client', 'linkedrecordfield', {
      symmetric_field: 'projects',
      entries_allowed: 'single',
      display_format: 'standard',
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
    makeField('tasks', 'Tasks', 'linkedrecordfield', {
      symmetric_field: 'project',
      display_format: 'compact',
      visible_fields: ['status', 'assigned_to', 'due_date'],
    }),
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

/** Adds the parameters that refer to applications created after the field's own. */
export function withTargets(
  field: Field,
  clientTable: string,
  taskTable: string,
  taskStructure: Field[],
): Field {
  // Serves both as the field that is rolled up and as the structure of the result. It is undefined
  // when the task fields contain no `estimate`.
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
  // Spreading undefined adds nothing, so a field without an entry in `added` comes back as a copy
  // with the same parameters. Added values win over existing ones, and the given field is not
  // changed.
  return { ...field, params: { ...field.params, ...added[field.slug] } };
}

/**
 * The project table has to exist before this call, since the `project` link stores it at once. The
 * two links name each other: `symmetric_field` is `tasks` here and `project` on the other side.
 */
export function taskFields(projectTable: string) {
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

export function taskValues({ random, members }: SolutionBuilder, title: string, isFinished: boolean) {
  // A finished project makes no draw here, so the draws that follow start one step earlier than
  // for an unfinished one.
  const status = isFinished
    ? 'complete'
    : random.pick(['backlog', 'in_progress', 'ready_for_review', 'complete']);
  // Picks among the first nine members at most; an empty list would give undefined.
  const assignee = random.pick(members.slice(0, 9));
  const due = random.whole(-15, 25);
  const log = (daysAgo: number) => ({
    user_id: assignee,
    date_time: ago(daysAgo),
    duration: random.whole(2, 16) * 900,
    note: random.pick(['', 'First draft', 'Call with the client', 'Corrections']),
    time_range: null,
  });
  const item = (text: string, index: number) => {
    // With `complete`, the three items are completed 3, 2 and 1 days ago. With `in_progress` or
    // `ready_for_review` only the first one is, 3 days ago, and with `backlog` none.
    const completed = status === 'complete' || (status !== 'backlog' && index === 0);
    return {
      id: `item-${index}-${random.whole(1000, 9999)}`,
      content: richValue(paragraphs(text)),
      completed,
      completed_at: completed ? ago(3 - index) : null,
      assignee: index === 1 ? assignee : null,
      due_date: null,
    };
  };
  // The draws happen in the order of the properties, and some depend on others: a task without a
  // due date skips the choice between `moment` and `day`. Moving, adding or removing a draw
  // changes the values that come after it. The estimate ranges from 1800 to 43200 in steps of
  // 1800.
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
