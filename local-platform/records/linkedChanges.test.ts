import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';
import { link, TestTable } from '../test-controls/TestTable.ts';

let platform: RunningPlatform;
let admin: TestMember;
let projects: TestTable;
let tasks: TestTable;
/** The field of tasks that names their project. */
let project: string;
let solution: string;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
  solution = (await admin.send('POST', 'solutions/', {})).id;
  const lead = { slug: 'lead', field_type: 'userfield' };
  tasks = await TestTable.added(admin, solution, [lead]);
  projects = await TestTable.added(admin, solution, [lead, link('tasks', tasks.id)]);
  project = (await projects.getField('tasks')).params.symmetric_field as string;
});
afterAll(() => platform.close());

/** Two projects, the first with a task. The task and the other project have the same lead. */
async function addWork(lead: string[] = []) {
  const task = await tasks.add({ title: 'Paint', lead });
  const former = await projects.add({ title: 'Quay', tasks: [task] });
  const other = await projects.add({ title: 'Pier', lead });
  const held = async () => ({
    former: (await projects.get(former)).tasks,
    other: (await projects.get(other)).tasks,
    task: (await tasks.get(task))[project],
  });
  return { task, former, other, held };
}

test.each([
  { entries: 'multiple', taken: false },
  { entries: 'single', taken: true },
])('a task with a $entries project, added to another one: the former loses it is $taken', async (sample) => {
  await tasks.change(project, { entries_allowed: sample.entries });
  const { task, former, other, held } = await addWork();
  await admin.send('PATCH', projects.pathOf(other), { tasks: [task] });
  expect(await held()).toEqual({
    former: sample.taken ? [] : [task],
    other: [task],
    task: sample.taken ? [other] : [former, other],
  });
  const created = await projects.add({ tasks: [task] });
  expect((await held()).task).toEqual(sample.taken ? [created] : [former, other, created]);
});

test('the other side of a link is changed as if it was changed itself', async () => {
  await tasks.change('title', { is_auto_generated: true, template: `Work on [[${project}]]` });
  const colleague = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  const { task, former, other } = await addWork();
  const before = (await tasks.get(task)).last_updated.by;
  await colleague.send('PATCH', projects.pathOf(other), { tasks: [task] });
  const { title, last_updated } = await tasks.get(task);
  expect([title, last_updated.by === before]).toEqual(['Work on Pier', false]);
  for (const [id, slug, current_value] of [
    [task, project, [other]],
    [former, 'tasks', []],
  ]) {
    const entries = await admin.get(`activity_history/?target_id=${id as string}`);
    expect(entries.at(-1)).toMatchObject({
      actor_id: last_updated.by,
      parameters: { field_from: { slug }, current_value },
    });
  }
  await tasks.change('title', { is_auto_generated: false });
});

test('generated titles follow the names of linked records and members, and of what names these', async () => {
  const { id, full_name } = await admin.get('current-member/');
  const { task, former } = await addWork([id]);
  const params = { linked_field: 'task', field_selection: 'title' };
  const steps = await TestTable.added(admin, solution, [
    link('task', tasks.id),
    { slug: 'work', field_type: 'lookupfield', params },
  ]);
  await tasks.change('title', { is_auto_generated: true, template: `[[${project}]] by [[lead]]` });
  await steps.change('title', { is_auto_generated: true, template: 'First of [[work]]' });
  const step = await steps.add({ task: [task] });
  const { last_updated } = await tasks.get(task);

  await admin.send('PATCH', projects.pathOf(former), { title: 'Harbour' });
  await admin.send('PATCH', 'users/me/', { last_name: 'Sailor' });
  const title = `Harbour by ${full_name.first_name as string} Sailor`;
  // Nobody has changed the task itself.
  expect(await tasks.get(task)).toMatchObject({ title, last_updated });
  expect((await steps.get(step)).title).toBe(`First of ${title}`);
  await tasks.change('title', { is_auto_generated: false });
});

test.each([
  { what: 'emptied', table: () => tasks, field: () => project, from: 'former', left: [] },
  { what: 'taken away', table: () => projects, field: () => 'tasks', from: 'other', left: ['task'] },
] as const)('a required link is not $what from the other side', async ({ table, field, from, left }) => {
  const work = await addWork();
  const before = await work.held();
  await table().change(field(), { required: true });
  const links = left.map((name) => work[name]);
  const { status, body } = await admin.rest('PATCH', projects.pathOf(work[from]), { tasks: links });
  expect([status, body.tasks]).toEqual([400, [expect.stringContaining('needs an entry in')]]);
  expect(await work.held()).toEqual(before);
  // Whatever linked to a deleted record asks for another entry when it is edited next.
  await admin.send('DELETE', projects.pathOf(work.former));
  await table().change(field(), { required: false });
});

test('nobody takes a task away from a project that they do not see', async () => {
  const colleague = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  const { id } = await colleague.get('current-member/');
  const { task, other, held } = await addWork([id]);
  const before = await held();
  const members = [{ entity: id, access: 'assignee' }];
  await admin.send('PUT', `solutions/${solution}/permissions/`, { level: 'advanced', members });
  const { body } = await colleague.rest('PATCH', projects.pathOf(other), { tasks: [task] });
  expect(body.tasks).toEqual([expect.stringContaining('already links to a record that you do not see')]);
  expect(await held()).toEqual(before);
});
