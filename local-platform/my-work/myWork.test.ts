import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let admin: TestMember;
let assignee: TestMember;
let assigneeId: string;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
  assignee = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  assigneeId = (await assignee.get('current-member/')).id;
  await assignee.listen(`my-work-${assigneeId}`);
});
afterAll(() => platform.close());

/** A record with a checklist item and a comment, all assigned to the same member. */
async function assignWork() {
  const solution = (await admin.rest('POST', 'solutions/', { name: 'Harbour' })).body;
  const application = `applications/${solution.applications[0].id}/`;
  const field = { slug: 'steps', label: 'Steps', field_type: 'checklistfield', params: {} };
  await admin.rest('POST', `${application}add_field_at/`, { field });
  const values = {
    title: 'Paint',
    assigned_to: [assigneeId],
    steps: { items: [{ id: 'sand', assignee: assigneeId }] },
  };
  const record = (await admin.rest('POST', `${application}records/`, values)).body.id as string;
  const body = { record, message: {}, assigned_to: assigneeId };
  const comment = (await admin.rest('POST', 'comments/', body)).body.id as string;
  return {
    solution: solution.id as string,
    application,
    record: `${application}records/${record}/`,
    comment,
  };
}

type Work = Awaited<ReturnType<typeof assignWork>>;

interface Case {
  change: string;
  send: (work: Work) => [method: string, path: string, body?: object];
  open: string[];
  closed?: string[];
}

const every = ['record', 'checklist_item', 'comment'];

test.each<Case>([
  {
    change: 'a comment is resolved',
    send: ({ comment }) => ['POST', `comments/${comment}/resolve/`, { resolve: true }],
    open: ['record', 'checklist_item'],
    closed: ['comment'],
  },
  {
    change: 'a comment is assigned to nobody',
    send: ({ comment }) => ['PATCH', `comments/${comment}/`, { assigned_to: null }],
    open: ['record', 'checklist_item'],
  },
  {
    change: 'a comment is deleted',
    send: ({ comment }) => ['DELETE', `comments/${comment}/`],
    open: ['record', 'checklist_item'],
  },
  {
    change: 'another checklist item is assigned',
    send: ({ record }) => [
      'PATCH',
      record,
      { steps: { items: ['sand', 'paint'].map((id) => ({ id, assignee: assigneeId })) } },
    ],
    open: ['record', 'checklist_item', 'checklist_item', 'comment'],
  },
  {
    change: 'the record is complete',
    send: ({ record }) => ['PATCH', record, { status: { value: 'complete' } }],
    open: ['checklist_item', 'comment'],
    closed: ['record'],
  },
  { change: 'the record is deleted', send: ({ record }) => ['DELETE', record], open: [] },
  {
    change: 'the field of the assignees is deleted',
    send: ({ application }) => ['POST', `${application}delete_field/`, { slug: 'assigned_to' }],
    open: ['checklist_item', 'comment'],
  },
  {
    change: 'the record is copied with its table',
    send: ({ application }) => ['POST', `${application}duplicate/`, { duplicate_records: true }],
    open: ['record', 'checklist_item', 'comment', 'record', 'checklist_item'],
  },
  { change: 'the table is deleted', send: ({ application }) => ['DELETE', application], open: [] },
  {
    change: 'the solution becomes private',
    send: ({ solution }) => ['PUT', `solutions/${solution}/permissions/`, { level: 'private_to_me' }],
    open: [],
  },
  {
    change: 'the solution is deleted',
    send: ({ solution }) => ['POST', `solutions/${solution}/mark_as_deleted/`],
    open: [],
  },
])('My Work is loaded again and right after $change', async ({ send, open, closed = [] }) => {
  const work = await assignWork();
  const list = async (path: string) => {
    const { items, ...all } = await assignee.get(path);
    const found: { solution: string; item_type: string }[] = items ?? Object.values(all);
    return found.filter((item) => item.solution === work.solution).map((item) => item.item_type);
  };
  expect(await list('my-work/unresolved/')).toEqual(every);
  await assignee.received();
  assignee.pushes.length = 0;

  const { status } = await admin.rest(...send(work));
  expect(status).toBeLessThan(300);
  expect((await assignee.received()).map(({ action }) => action)).toEqual(['reload_my_work']);
  expect(await list('my-work/unresolved/')).toEqual(open);
  expect(await list('my-work/resolved/')).toEqual(closed);
});

test('My Work stays as it is when a change does not show in it', async () => {
  const { record, comment } = await assignWork();
  await assignee.received();
  assignee.pushes.length = 0;
  await admin.rest('PATCH', record, { description: { data: {} } });
  await admin.rest('POST', `comments/${comment}/reactions/`, { emoji: '👍' });
  expect(await assignee.received()).toEqual([]);
});

test('work is complete by the status that its member field names, else by the first', async () => {
  const { application, record } = await assignWork();
  const choices = [{ label: 'Done', value: 'done', is_complete: true }];
  for (const field of [
    { slug: 'review', label: 'Review', field_type: 'statusfield', params: { choices } },
    { slug: 'reviewer', label: 'Reviewer', field_type: 'userfield', params: { linked_field_slug: 'review' } },
  ])
    await admin.send('POST', `${application}add_field_at/`, { field });
  const isOpen = async () => {
    const { items, ...all } = await assignee.get('my-work/unresolved/');
    const found: { item_type: string; record_id: string }[] = items ?? Object.values(all);
    return found.some((item) => item.item_type === 'record' && record.includes(item.record_id));
  };
  const open = [];
  for (const values of [
    { assigned_to: [], reviewer: [assigneeId], status: { value: 'complete' } },
    { review: { value: 'done' } },
    { assigned_to: [assigneeId], reviewer: [], review: null },
  ]) {
    await admin.send('PATCH', record, values);
    open.push(await isOpen());
  }
  expect(open).toEqual([true, false, false]);
});

test('a resolved comment keeps its closed date when its record changes', async () => {
  const { record, comment } = await assignWork();
  await admin.rest('POST', `comments/${comment}/resolve/`, { resolve: true });
  const closedOn = async () => {
    const { items } = await assignee.get('my-work/resolved/');
    return items.find((item: { id: string }) => item.id === comment).resolved_date;
  };
  const before = await closedOn();
  await admin.rest('PATCH', record, { title: 'Paint again' });
  expect(await closedOn()).toBe(before);
});

test('who gets a record is told when it is due', async () => {
  const [{ application }, day] = [await assignWork(), '2027-02-01T00:00:00Z'];
  const due_date = { to_date: { date: day, include_time: false } };
  await admin.rest('POST', `${application}records/`, { due_date, assigned_to: [assigneeId] });
  expect(await assignee.get('notifications/')).toContainEqual(
    expect.objectContaining({
      action: 'record_assignment',
      parameters: { field_name: 'assigned_to', due_date: day },
    }),
  );
});

test('a task that is opened again has no closed date, and a moved due date keeps its kind', async () => {
  const dueOn = (day: string, more = {}) => ({
    due_date: { to_date: { date: `2027-03-${day}T09:00:00Z`, ...more } },
  });
  const task = { title: 'Call', ...dueOn('01', { include_time: true }) };
  const { id } = (await admin.rest('POST', 'my-work/task/', task)).body;
  const change = async (values: object) => (await admin.rest('PATCH', `my-work/task/${id}/`, values)).body;
  expect((await change({ status: 'resolved' })).resolved_date).toEqual(expect.any(String));
  expect((await change({ status: 'open' })).resolved_date).toBeNull();
  expect(await change(dueOn('02'))).toMatchObject(dueOn('02', { include_time: true }));
});
