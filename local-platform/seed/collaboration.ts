/*
 * Adds the traces of teamwork to projects that already exist: comments, history, one e-mail,
 * notifications, favourites, visits and personal tasks. The first member of the team is the demo
 * member, who receives the notifications and owns the tasks, while colleagues drawn at random act
 * as the others. Comments come first, because the e-mail and some notifications look them up in
 * the store. One generator with a fixed seed is shared with the history, so the order of the steps
 * affects who is chosen.
 */
import { newId } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Comment, HistoryEntry, Member, RecordData } from '../data/types.ts';
import { paragraphs, richValue } from '../documents/richText.ts';
import { ago, day } from './dates.ts';
import type { Team } from './people.ts';
import { Random } from './random.ts';

const remarks = [
  'The client has approved the second route.',
  'Could you check the numbers before Thursday?',
  'I have uploaded the new photos.',
  'Let us talk about this in the weekly meeting.',
  'Looks great, ship it!',
  'The printer needs the files two days earlier.',
];
const replies = ['Done, thank you!', 'I will look at it this afternoon.', 'Good point, I have changed it.'];

/**
 * `solutions` and `reports` are ids, whereas `projects` are whole records. At least seven projects
 * are needed, since the notifications address them up to index 6.
 */
interface Places {
  team: Team;
  projects: RecordData[];
  solutions: string[];
  reports: string[];
}

/** Comments of the team, and tasks and notifications of the demo member. */
export function seedCollaboration(data: PlatformData, { team, projects, solutions, reports }: Places) {
  const random = new Random(7);
  // The cast presumes a team that isn't empty; `demo.id` is read without a check below.
  const [demo, ...others] = team.members as [Member, ...Member[]];
  const colleagues = others.slice(0, 11);

  // `known` is spread last, so a caller can replace any default, as the e-mail does with `type`
  // and `key`.
  const comment = (
    record: RecordData,
    known: Partial<Comment> & { member: string },
    text: string,
    days: number,
  ) =>
    data.comments.put({
      id: newId(),
      record: record.id,
      application: record.application_id,
      message: richValue(paragraphs(text)),
      type: 'comment',
      assigned_to: null,
      resolved_by: null,
      resolved_on: null,
      reactions: [],
      created_on: ago(days),
      key: '',
      parent_comment: null,
      ...known,
    });
  projects.slice(0, 14).forEach((record, index) => {
    const author = random.pick(colleagues).id;
    // The index varies the cases: every fourth comment is assigned to the demo member, odd ones
    // carry a reaction, and 4 and 9 are resolved. Number 4 is written 3 days ago and resolved 2
    // days ago, so a resolution falls one day after its comment.
    const first = comment(
      record,
      {
        member: author,
        assigned_to: index % 4 === 0 ? demo.id : null,
        reactions: index % 2 ? [{ emoji: '👍', member: demo.id }] : [],
        ...(index % 5 === 4 && { resolved_by: demo.id, resolved_on: ago(index / 2) }),
      },
      remarks[index % remarks.length] ?? '',
      index / 2 + 1,
    );
    // The demo member answers every third comment half a day later: comment 0 is 1 day old, its
    // reply 0.5.
    if (index % 3 === 0) {
      comment(
        record,
        { member: demo.id, parent_comment: first.id },
        replies[index % replies.length] ?? '',
        index / 2 + 0.5,
      );
    }
    // Fetched again so that links stored after the caller got its object aren't overwritten.
    const held = data.records.get(record.id);
    // Counts open threads, not messages: a reply adds nothing, and a resolved comment leaves 0.
    if (held) data.records.put({ ...held, comments_count: first.resolved_by ? 0 : 1 });
    seedHistory(data, record, random, colleagues);
  });

  const [mailed] = projects;
  // Has to follow the loop, which sets `comments_count` outright and creates the comment whose
  // author the e-mail borrows.
  if (mailed) seedEmail(data, mailed, comment);

  // Anything older than 4 days counts as read, so the entry from day 3 is unread and the one from
  // day 5 is read.
  const notify = (days: number, action: string, target: object, parameters: object = {}) =>
    data.notifications.put({
      id: newId(),
      account: team.account.id,
      member: demo.id,
      actor_id: random.pick(colleagues).id,
      action,
      datetime: ago(days),
      read: days > 4,
      target: { ...target },
      parameters: { ...parameters },
    });
  const recordTarget = (index: number) => {
    const record = projects[index] as RecordData;
    return {
      target_type: 'record',
      target_id: record.id,
      target_extra: { application_id: record.application_id, record_id: record.id },
    };
  };
  notify(0.05, 'record_assignment', recordTarget(1), { field_name: 'assigned_to' });
  notify(0.3, 'field_update', recordTarget(2));
  // The first comment assigned to the demo member serves both notifications below, which differ in
  // type and age.
  const [assigned] = data.comments.filter((item) => item.assigned_to === demo.id);
  if (assigned) {
    const extra = {
      application_id: assigned.application,
      record_id: assigned.record,
      comment_id: assigned.id,
    };
    const target = { target_type: 'comment', target_id: assigned.id, target_extra: extra };
    notify(1.1, 'comment', target, { type: 'ASSIGNED', preview: assigned.message.preview });
    notify(2.4, 'comment', target, { type: 'MENTION', preview: assigned.message.preview });
  }
  notify(3, 'record_assignment', recordTarget(5), { field_name: 'project_lead', due_date: day(6).date });
  // Points to the second solution of the list.
  const solutionTarget = { target_type: 'solution', target_id: solutions[1], target_extra: {} };
  notify(6, 'solution_grant_permission', solutionTarget, { access: 'full_access' });
  notify(20, 'mark_restored', recordTarget(4));
  // Only the hosted platform causes these.
  const serverTarget = (target_type: string) => ({ target_type, target_id: '', target_extra: {} });
  notify(5, 'automation_send_email_action', recordTarget(3), { message: 'The budget is approved.' });
  notify(5.5, 'automation_error', serverTarget('automation'), {
    message: 'The automation "Weekly report" has failed: its view no longer exists.',
  });
  notify(7, 'action_limit', serverTarget('automation'), { limit: 80 });
  notify(8, 'action_limit', serverTarget('api'), { limit: 100 });
  notify(9, 'import_completed', solutionTarget, { import_source: 'spreadsheet' });
  notify(10, 'import_failed', solutionTarget, { import_source: 'spreadsheet' });
  notify(11, 'communication_center_email_reply', recordTarget(6), { send_from: ['orders@harbor.test'] });
  notify(
    35,
    'add_to_team',
    { target_type: 'api', target_id: '', target_extra: {} },
    { team_ids: demo.teams },
  );

  // The id is composed of account, user and model, so there is one list of favourites per model;
  // pass all its objects in one call. The first object is also pinned.
  const star = (model: string, ids: string[]) =>
    data.favorites.put({
      id: `${team.account.id}-${demo.user}-${model}`,
      account: team.account.id,
      user: demo.user ?? '',
      model,
      favorites: ids.map((object_id, order) => ({
        object_id,
        order,
        pinned_on: order === 0 ? ago(2) : null,
      })),
    });
  star('solution', solutions.slice(0, 2));
  star('report', reports);
  star(
    'record',
    projects.slice(0, 3).map((record) => record.id),
  );
  // The first solution was visited most recently, about five hours ago, and each further one a day
  // earlier.
  solutions.forEach((id, index) =>
    data.visits.put({
      id: `${demo.id}-solution-${id}`,
      member: demo.id,
      object_type: 'solution',
      object_id: id,
      solution_id: id,
      datetime: ago(index + 0.2),
    }),
  );

  const tasks = [
    'Prepare the quarterly review',
    'Book flights to Stockholm',
    'Call the accountant',
    'Thank-you cards',
  ];
  // Due dates fall on days -3, 1, 5 and 9, so the first task is overdue. The last one is resolved,
  // a day ago, and they were created 9, 8, 7 and 6 days ago.
  tasks.forEach((title, index) => {
    const stamp = { by: demo.id, on: ago(9 - index) };
    data.tasks.put({
      id: newId(),
      account: team.account.id,
      title,
      description: '',
      assigned_to: demo.id,
      due_date: { to_date: day(index * 4 - 3) },
      priority: ['high', 'normal', 'urgent', 'low'][index] ?? 'normal',
      status: index === 3 ? 'resolved' : 'open',
      resolved_date: index === 3 ? ago(1) : null,
      first_created: stamp,
      last_updated: stamp,
    });
  });
}

/** The record's application keeps e-mails among its comments. */
function seedEmail(
  data: PlatformData,
  record: RecordData,
  comment: (
    record: RecordData,
    known: Partial<Comment> & { member: string },
    text: string,
    days: number,
  ) => Comment,
) {
  const application = data.applications.get(record.application_id);
  const held = data.records.get(record.id);
  if (!application || !held) return;
  // The other settings are copied along, because `settings` is replaced as a whole by the object
  // given here.
  data.applications.update(application.id, {
    settings: { ...application.settings, emails: 'comments' },
  });
  // Borrows the author of the first comment in the record's group.
  const author = data.comments.group(record.id)[0]?.member ?? '';
  comment(
    record,
    { member: author, type: 'email', key: 'M-104' },
    'Dear team, thank you for the proofs. We would like the cover in a warmer tone.',
    0.4,
  );
  // Raises the count set by the comment loop, from 1 to 2 for the first project.
  data.records.put({ ...held, comments_count: held.comments_count + 1 });
}

/** An example of every kind of entry. */
function seedHistory(data: PlatformData, record: RecordData, random: Random, people: Member[]) {
  const structure = data.applications.get(record.application_id)?.structure ?? [];
  const field = (slug: string) => structure.find((item) => item.slug === slug);
  // `more` comes last and can replace the random actor. The draw takes place even then, so
  // overriding an actor doesn't shift later choices.
  const add = (days: number, action: string, parameters: object, more: Partial<HistoryEntry> = {}) =>
    data.history.put({
      id: newId(),
      target_id: record.id,
      action,
      actor_id: random.pick(people).id,
      datetime: ago(days),
      parameters: { ...parameters },
      ...more,
    });
  // Stores the whole field definition, not just its slug; it is undefined if the application has
  // no such field.
  const change = (slug: string, previous_value: unknown, current_value: unknown) => ({
    field_from: field(slug),
    previous_value,
    current_value,
  });
  // Finds the acting system by the title of its record. If there is none, the empty object leaves
  // the randomly chosen colleague in place.
  const bySystem = (name: string) => {
    const member = data.records.find(({ title }) => title === `KavroPlenx ${name}`);
    return member ? { actor_id: member.id } : {};
  };
  const emailed = {
    send_from: ['Olive & Thyme <hello@oliveandthyme.example>'],
    subject: 'Photos for the menu',
  };

  add(30, 'field_create', { field_from: field('title') }, bySystem('Form'));
  add(21, 'field_update', change('progress', 0, 20));
  add(12, 'field_update', change('status', { value: 'backlog' }, { value: 'in_progress' }));
  add(9, 'communication_center_email_send', {
    subject: emailed.subject,
    preview: 'Could you send us the photos for the menu by Friday?',
  });
  // Shares its subject with the message sent a day earlier. The sender stands in `send_from`, so
  // the random colleague is overridden.
  add(
    8,
    'communication_center_email_reply',
    { ...emailed, preview: 'They are attached. Please use the ones with the green plates.' },
    { actor_id: '' },
  );
  // Ends at the record's actual budget, so this entry agrees with what the record shows.
  add(5, 'field_update', change('budget', '2000', record.budget));
  add(3, 'field_update', change('priority', 'low', 'high'), {
    ...bySystem('Automation'),
    automation_data: { label: 'Raise the priority before the deadline' },
  });
  // Changes within a few minutes, which are shown as one entry.
  const busy = { actor_id: random.pick(people).id };
  // `ago` counts in days, so a minute is 1/1440 of one.
  const minute = 1 / 24 / 60;
  // The three changes share one actor and lie 2, 1 and 0 minutes before the point 2.5 days ago.
  // Keep both the actor and the spacing, as the grouping depends on closeness in time.
  add(2.5 + 2 * minute, 'field_update', change('progress', 20, 40), busy);
  add(2.5 + minute, 'field_update', change('budget', '1000', '2000'), busy);
  add(2.5, 'field_update', change('status', { value: 'in_progress' }, { value: 'ready_for_review' }), busy);
  add(2, 'comment', { type: 'CREATED', preview: remarks[0] });
}
