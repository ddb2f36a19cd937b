/*
 * Tests the platform from outside, through HTTP requests, live messages and raw sockets. Most
 * tests share one platform and the signed-in member `demo`, so records and fields that one test
 * adds are still there for the next, and expectations are compared with data read in the same
 * test. The control endpoint simulates failures and resets the data, after which `demo` has to
 * sign in again. The restart test runs platforms of its own on a temporary file.
 */
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import type { Field } from './data/types.ts';
import { startPlatform, type RunningPlatform } from './startPlatform.ts';
import { TestMember } from './test-controls/TestMember.ts';

let platform: RunningPlatform;
/**
 * Not constant, because the test that expires sessions and resets the data replaces it for the
 * tests after it.
 */
let demo: TestMember;
const mails: { to: string; text: string }[] = [];

beforeAll(async () => {
  platform = await startPlatform({ port: 0, testControls: true, onMail: (mail) => mails.push(mail) });
  demo = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());

/**
 * Reaches the control routes, which this platform offers because it was started with
 * `testControls`.
 */
const control = (name: string, body: object = {}) =>
  fetch(`${platform.url}/__test__/${name}`, { method: 'POST', body: JSON.stringify(body) });

/**
 * Looks the id up on each call, as ids may differ after a reset. An unknown name gives an empty
 * text instead of an error.
 */
async function tableNamed(name: string) {
  const tables: { id: string; name: string }[] = await demo.get('applications/');
  return tables.find((table) => table.name === name)?.id ?? '';
}

/**
 * Always reads as `demo`, whatever other members a test has signed in. The loose record type makes
 * callers cast to the fields they need.
 */
async function recordsOf(table: string) {
  const reply = await demo.rest('POST', `applications/${table}/records-for-report/`, {
    use_new_filters: true,
  });
  return reply.body as { records: Record<string, never>[]; related_records: { id: string }[] };
}

describe('live updates', () => {
  test('a change is pushed to all subscribers, together with dependent values', async () => {
    const [tasks, projects, clients] = await Promise.all(['Tasks', 'Projects', 'Clients'].map(tableNamed));
    const colleague = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test');
    // The colleague follows both tables and `demo` only the tasks, so the dependent change in the
    // projects can be told apart from the change itself.
    await colleague.listen(`application-${tasks}-record`, `application-${projects}-record`);
    await demo.listen(`application-${tasks}-record`);

    const [task] = (await recordsOf(tasks ?? '')).records as unknown as { id: string; project: string[] }[];
    const path = `applications/${tasks}/records/${task?.id}/`;
    await demo.rest('PATCH', path, { id: task?.id, estimate: 360_000 });

    // The order is part of the check: first the edited task, then the notice that `estimated` was
    // recalculated in the projects table.
    const [change, followUp] = await colleague.received();
    expect(change).toMatchObject({
      action: 'entity_changed',
      action_data: { type: 'record', update: { id: task?.id, application_id: tasks, estimate: 360_000 } },
    });
    expect(followUp).toMatchObject({
      action: 'record_field_values_changed',
      action_data: { args: { application: projects, field_slug: 'estimated' } },
    });
    // The member who made the change receives the same message as everybody else.
    expect((await demo.received())[0]).toEqual(change);

    // Whoever leaves the table hears no more of it.
    colleague.tell('entity-updates', 'subscribe', { add: [], remove: [`application-${tasks}-record`] });
    // Waiting before the list is emptied keeps messages that are still under way from being
    // counted with the next change.
    await colleague.received();
    colleague.pushes.length = 0;
    await demo.rest('PATCH', path, { estimate: 3600 });
    // The colleague still follows the projects, so the recalculated value arrives although the
    // task change itself no longer does.
    expect((await colleague.received()).map(({ action }) => action)).toEqual(['record_field_values_changed']);

    // A link appears in both records, and in the values calculated from it.
    const [client] = (await recordsOf(clients ?? '')).records as unknown as { id: string }[];
    const created = await demo.rest('POST', `applications/${projects}/records/?partial=true`, {
      id: null,
      title: 'New shop window',
      client: [client?.id],
      budget: '1000',
      margin: '20',
    });
    // The profit is 20 percent of 1000, hence 200, a number although budget and margin were sent
    // as text. No task is linked yet, so the count is 0 and not empty.
    expect(created.body).toMatchObject({ title: 'New shop window', profit: 200, task_count: 0 });
    const linked = await demo.get(`applications/${clients}/records/${client?.id}/`);
    expect(linked.projects).toContain(created.body.id);
  });

  test('people see who is online and who has a record open', async () => {
    const [record] = (await recordsOf(await tableNamed('Projects'))).records as unknown as { id: string }[];
    const colleague = await TestMember.signedIn(platform, 'jonas.lindqvist@kavroplenx.test');
    await colleague.listen();
    colleague.tell('record-presence', 'subscribe', { add: [`edit-record-${record?.id}-modal`], remove: [] });
    colleague.tell('user-presence', '');
    // The subscriptions must be handled before `demo` opens the record; otherwise the first list
    // might already contain the entry.
    await colleague.received();
    demo.tell('record-presence', 'record_edit_start', { record_id: record?.id });
    await demo.received();
    const pushes = await colleague.received();
    // `received` also returns what had arrived by the earlier wait, so the pushes are checked from
    // the first: the list of open records, still empty, then who is online, then the record being
    // opened.
    expect(pushes[0]).toEqual({ action: 'get_all', action_data: [] });
    expect(pushes[1]?.online_members_ids).toHaveLength(1);
    expect(pushes[2]).toMatchObject({ action: 'entity_created', action_data: { record_id: record?.id } });

    // A lost connection ends both.
    colleague.pushes.length = 0;
    await demo.disconnect();
    // The id of the presence entry, not that of the record, is what the closing message names.
    const [{ id: watcher }] = [pushes[2]!.action_data as unknown as { id: string }];
    const ended = [{ action: 'entity_deleted', action_data: [watcher] }];
    // The end of a connection is not reported at once, so the check is repeated for up to 30
    // seconds. It demands exactly one message since the list was emptied.
    await vi.waitFor(async () => expect(await colleague.received()).toEqual(ended), 30_000);
  });

  test('a member of two workspaces hears in one of them nothing of the other', async () => {
    const email = 'several@kavroplenx.test';
    // The same person signs in to two workspaces, which gives two separate sessions.
    const [one, other] = [
      await TestMember.signedIn(platform, email, 'harbor'),
      await TestMember.signedIn(platform, email, 'meadow'),
    ];
    const { slug } = await one.get('users/me/');
    // Both sessions listen on a channel of the same name, so only the account of a message can
    // keep the workspaces apart.
    for (const member of [one, other]) await member.listen(`favorites-${slug}`);
    const { body } = await one.rest('POST', 'solutions/', {});
    await one.rest('POST', 'favorites/user-favorites/add/', { model: 'solution', object_id: body.id });
    // One message for the added favorite, and none for the new solution, whose channels nobody
    // here follows. The other workspace stays silent.
    expect([await one.received(), await other.received()]).toEqual([[expect.anything()], []]);
  });

  test('a reassigned task moves from one member’s list to the other’s', async () => {
    const colleague = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test');
    const [own, other] = (await Promise.all([demo, colleague].map((one) => one.get('current-member/')))).map(
      ({ id }) => id as string,
    );
    await demo.listen(`my-work-${own}`);
    await colleague.listen(`my-work-${other}`);
    demo.pushes.length = 0;
    const to_date = { date: '2027-03-01T00:00:00Z' };
    const task = (await demo.rest('POST', 'my-work/task/', { title: 'Call', due_date: { to_date } })).body;
    // The platform completes the date: `include_time` was not sent and comes back as false.
    expect(task.due_date).toEqual({ to_date: { ...to_date, include_time: false } });

    await demo.rest('PATCH', `my-work/task/${task.id}/`, { assigned_to: other });
    // The first message stems from creating the task, the second from losing it: the former
    // assignee is told to reload the list.
    expect((await demo.received()).map(({ action }) => action)).toEqual(['entity_created', 'reload_my_work']);
    // For the new assignee the task was not in the list before, so it arrives as created, not as
    // changed.
    expect(await colleague.received()).toMatchObject([
      { action: 'entity_created', action_data: { entity: { id: task.id, assigned_to: other } } },
    ]);
  });

  test('a new field is pushed before its calculated values', async () => {
    const projects = await tableNamed('Projects');
    await demo.listen(`application-${projects}`, `application-${projects}-record`);
    demo.pushes.length = 0;
    const field = {
      slug: 's123456789',
      label: 'Client Since',
      field_type: 'lookupfield',
      params: { linked_field: 'client', field_selection: 'client_since' },
    };
    // `below` with `title` as origin puts the field right after the first one, which is why it is
    // looked up at index 1 further on.
    await demo.rest('POST', `applications/${projects}/add_field_at/`, {
      field: { ...field, is_new: true },
      field_position: { position: 'below', origin_slug: 'title' },
    });
    const actions = (await demo.received()).map((payload) => payload.action);
    // Clients need the field before its values; in another order they would get values for a
    // column they do not know.
    expect(actions).toEqual(['entity_changed', 'field_created', 'record_field_values_changed']);
    const application = await demo.get(`applications/${projects}/`);
    const source = { target_field_structure: { label: 'Client Since' }, valid: true };
    // The platform adds the structure of the field that is read, and whether the lookup is valid,
    // to the params that were sent.
    expect(application.structure[1]).toMatchObject({ ...field, params: { ...field.params, ...source } });
    const [record] = (await recordsOf(projects)).records;
    expect(record?.s123456789).toEqual([[{ date: expect.any(String), include_time: false }]]);

    // The lookup follows when the field that it reads gets another type.
    const clients = await tableNamed('Clients');
    const since = { slug: 'client_since', label: 'Since', field_type: 'textfield', params: {} };
    await demo.rest('PUT', `applications/${clients}/change_field/`, since);
    // The lookup is still second in the structure. Only the clients table was changed, yet the
    // copy of the field's structure kept in the projects table has to follow.
    const [, lookup] = (await demo.get(`applications/${projects}/`)).structure;
    expect(lookup.params.target_field_structure).toMatchObject(since);
  });
});

test('a duplicated field is placed beside the original, until the table is full', async () => {
  const tasks = await tableNamed('Tasks');
  const duplicate = () =>
    demo.rest('POST', `applications/${tasks}/duplicate_field/`, { field_slug: 'notes', label: 'Remarks' });
  let reply = await duplicate();
  const { structure, structure_layout: layout } = reply.body;
  const slugs: string[] = structure.map(({ slug }: { slug: string }) => slug);
  const { slug } = structure.find(({ label }: { label: string }) => label === 'Remarks');
  // The position is kept twice, in the structure and in the rows of the layout, and both must
  // place the copy directly after `notes`.
  for (const list of [slugs, layout.single_column.rows]) {
    expect(list.indexOf(slug)).toBe(list.indexOf('notes') + 1);
  }
  // `slugs` already contains the first copy. Each success adds one field: at a count of 199 the
  // 200th is added, and at 200 the request is refused. The bound ends the loop even if no refusal
  // comes.
  for (let count = slugs.length; count <= 200 && reply.status === 200; count += 1) reply = await duplicate();
  const detail = 'This Table has reached its maximum number of fields.';
  expect(reply).toMatchObject({ status: 400, body: { detail } });
  // The refused request must not have added a field, so exactly 200 remain.
  expect((await demo.get(`applications/${tasks}/`)).structure).toHaveLength(200);
});

test('the other table keeps its column when a copy of a linked-record field is deleted', async () => {
  const fieldsOf = async (name: string) =>
    (await demo.get(`applications/${await tableNamed(name)}/`)).structure as Field[];
  const projects = `applications/${await tableNamed('Projects')}/`;
  // Taken before anything is changed, to compare with the fields of the clients table at the end.
  const clientFields = (await fieldsOf('Clients')).map(({ slug }) => slug);
  const client = (await fieldsOf('Projects')).find(({ slug }) => slug === 'client')!;

  // Also when the client sends no counterpart.
  const params = { ...client.params, symmetric_field: undefined };
  await demo.rest('PUT', `${projects}change_field/`, { ...client, params });
  await demo.rest('POST', `${projects}duplicate_field/`, { field_slug: 'client', label: 'Copied' });
  const copy = (await fieldsOf('Projects')).find(({ label }) => label === 'Copied')!;
  await demo.rest('POST', `${projects}delete_field/`, { slug: copy.slug });
  // The whole list is compared, so a counterpart left over from the copy would fail the test just
  // like the loss of the original column.
  expect((await fieldsOf('Clients')).map(({ slug }) => slug)).toEqual(clientFields);
});

test('a report contains the records that match its filter, or that of the request', async () => {
  const tasks = await tableNamed('Tasks');
  const all = (await recordsOf(tasks)).records as unknown as { estimate: number | null }[];
  const titled = { label: 'Long tasks', application: tasks, view_mode: 'grid' };
  const conditions = [{ field: 'estimate', comparison: 'is_greater_than', value: 7200 }];
  const state = { filterWindow: { new_filters: { operator: 'and', conditions } } };
  // The filter is saved in the state of the report, so a request that names only the report must
  // still apply it.
  const report = (await demo.rest('POST', 'reports/', { ...titled, state })).body.id as string;
  const count = async (body: object) =>
    (await demo.rest('POST', `applications/${tasks}/records-for-report/`, { report, ...body })).body.records
      .length;
  // A missing estimate counts as 0 here, so such tasks are not among the long ones.
  const long = all.filter(({ estimate }) => Number(estimate) > 7200).length;
  expect(await count({})).toBe(long);
  // A filter in the request replaces that of the report instead of narrowing it; without
  // conditions it lets every record through.
  expect(await count({ filter: { operator: 'and', conditions: [] } })).toBe(all.length);
  // Makes sure the filter leaves something out; with equal numbers the two checks before it would
  // prove nothing.
  expect(long).toBeLessThan(all.length);
});

test('requests without permission are rejected with a reason', async () => {
  const [clients, projects] = await Promise.all(['Clients', 'Projects'].map(tableNamed));
  const [first, second] = (await recordsOf(clients ?? '')).records as unknown as {
    id: string;
    email: string[];
  }[];
  // The address belongs to another client, and the reply names the field that is at fault.
  const taken = await demo.rest('PATCH', `applications/${clients}/records/${first?.id}/`, {
    email: second?.email,
  });
  expect(taken).toMatchObject({ status: 400, body: { email: [expect.any(String)] } });

  const guest = await TestMember.signedIn(platform, 'nora.whitfield@kavroplenx.test');
  expect((await guest.rest('POST', `applications/${projects}/records/`, { title: 'No' })).status).toBe(403);
  const [project] = (await recordsOf(projects ?? '')).records as unknown as { id: string }[];
  const change = async (values: object) =>
    (await guest.rest('PATCH', `applications/${projects}/records/${project?.id}/`, values)).status;
  const status = { value: 'backlog' };
  // The guest may change the status but not the title. A request with both is refused as a whole,
  // even though one part alone would pass.
  expect([await change({ status }), await change({ status, title: 'No' })]).toEqual([200, 403]);

  const viewer = await TestMember.signedIn(platform, 'none@kavroplenx.test', 'templates');
  const [template] = await viewer.get('solutions/');
  // Whoever sees a solution without the right to change it gets 403, while for `demo`, from
  // another workspace, the same id is not found at all.
  expect((await viewer.rest('PATCH', `solutions/${template.id}/`, { name: 'Mine' })).status).toBe(403);
  expect((await demo.rest('GET', `solutions/${template.id}/`)).status).toBe(404);
});

test('members see the words of a profile, and the teams that a member joins', async () => {
  const marcus = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  await marcus.rest('PATCH', 'users/me/', { hobbies: ['Hiking', 'Falconry'] });
  const solutions: { id: string; name: string; hidden: boolean }[] = await demo.get('solutions/');
  const system = solutions.find(({ name }) => name === 'System');
  expect(system?.hidden).toBe(true);
  // Whoever adds the first word does not manage those of all.
  expect((await marcus.rest('PATCH', `solutions/${system?.id}/`, { name: 'Mine' })).status).toBe(403);
  const tags: { id: string; label: string }[] = await demo.get(`tags/?solution=${system?.id}`);
  const tag = tags.find(({ label }) => label === 'Falconry');

  const findMarcus = async () => {
    const members: { id: string; email: string[]; hobbies: string[]; teams: string[] }[] =
      await demo.get('members/bulk/');
    return members.find(({ email }) => email[0] === 'marcus.okafor@kavroplenx.test')!;
  };
  const { id, hobbies } = await findMarcus();
  // `Hiking` is kept as the word itself, whereas the word that was new is stored as the id of the
  // tag created for it.
  expect(hobbies).toEqual(['Hiking', tag!.id]);

  const tables: { id: string; name: string }[] = await demo.get('applications/?system=true');
  const path = `applications/${tables.find(({ name }) => name === 'Teams')?.id}/records/`;
  // Only the team is written, but the link has to show up in the member's profile too, and vanish
  // again once the team's list is emptied.
  const { body: team } = await demo.rest('POST', path, { name: 'Night Shift', members: [id] });
  expect((await findMarcus()).teams).toContain(team.id);
  await demo.rest('PATCH', `${path}${team.id}/`, { members: [] });
  expect((await findMarcus()).teams).not.toContain(team.id);
});

test('a comment is changed by its author and by those who may change the solution', async () => {
  const member = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  const [record] = (await recordsOf(await tableNamed('Projects'))).records as unknown as { id: string }[];
  const write = async (author: TestMember) =>
    (await author.rest('POST', 'comments/', { record: record?.id, message: {} })).body.id as string;
  const [own, others] = [await write(member), await write(demo)];
  // The requests run one after another in this order. The deletion of the member's own comment
  // comes last because the earlier changes need it to exist.
  const answers = [
    await member.rest('PATCH', `comments/${own}/`, { message: {} }),
    await member.rest('PATCH', `comments/${others}/`, { message: {} }),
    await member.rest('DELETE', `comments/${others}/`),
    await demo.rest('PATCH', `comments/${own}/`, { message: {} }),
    await demo.rest('DELETE', `comments/${own}/`),
  ];
  // The author may change the own comment but neither change nor delete that of `demo`, who in
  // turn may do both with the comment of the other.
  expect(answers.map(({ status }) => status)).toEqual([200, 403, 403, 200, 204]);
});

test('a template becomes a solution whose links point inside it', async () => {
  const [template] = await demo.get('solutiontemplates/');
  const { solution } = (await demo.rest('POST', `solutiontemplates/${template.id}/install/`, {})).body;
  const tables = await demo.get(`applications/?solution=${solution.id}`);
  const [report] = await demo.get(`reports/?application=${tables[0].id}`);
  // The report has to belong to the installed solution; a link that still led to the template
  // would show its id here.
  expect([solution.name, report.solution]).toEqual([template.name, solution.id]);
  const { id: by } = await demo.get('current-member/');
  const [record] = (await recordsOf(tables[0].id)).records;
  // The record points to the new table, and whoever installs the template counts as its creator.
  expect(record).toMatchObject({ application_id: tables[0].id, first_created: { by } });
});

test('tests can simulate failures and changes by others, and reset the data', async () => {
  // Applies to a single request: the first one fails with 503 and the next succeeds again.
  await control('next', { path: 'solutions/', status: 503, body: { detail: 'Maintenance' } });
  expect((await demo.rest('GET', 'solutions/')).status).toBe(503);
  expect((await demo.rest('GET', 'solutions/')).status).toBe(200);
  // With `cut` the connection ends without an answer, so the request itself rejects instead of
  // returning a status.
  await control('next', { path: 'solutions/', cut: true });
  await expect(demo.rest('GET', 'solutions/')).rejects.toThrow();

  const projects = await tableNamed('Projects');
  const change = {
    email: 'priya.raman@kavroplenx.test',
    application: projects,
    values: { title: 'By Priya' },
  };
  // The control request is sent without signing in as Priya, yet the record must name somebody
  // other than `demo` as its creator.
  const made = (await (await control('change', change)).json()) as { first_created: { by: string } };
  expect(made.first_created.by).not.toBe((await demo.get('current-member/')).id);

  await control('expire-sessions');
  expect((await demo.rest('GET', 'solutions/')).status).toBe(401);
  await control('reset');
  // The old session is no longer accepted, so a new member object takes its place before the
  // tables are read again.
  demo = await TestMember.signedIn(platform);
  const titles = (await recordsOf(await tableNamed('Projects'))).records.map((record) => record.title);
  expect(titles).not.toContain('By Priya');
});

test('malformed requests do not crash the platform', async () => {
  const { port } = new URL(platform.url);
  // These requests are written to a socket by hand, since an ordinary client would not send such
  // targets and cookies.
  const upgrade = 'Host: localhost\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n';
  // The first target cannot be parsed as an address, the second request has a cookie with a broken
  // percent sequence, and the third carries no token at all.
  for (const request of [
    `GET // HTTP/1.1\r\n${upgrade}`,
    `GET /socket HTTP/1.1\r\n${upgrade}Cookie: accessToken=%E0%A4%A\r\n`,
    `GET /socket HTTP/1.1\r\n${upgrade}`,
  ]) {
    const socket = connect(Number(port)).on('error', () => undefined);
    // The connection is reset as soon as the request is written, so the platform may meet an error
    // on the socket while it is still answering.
    socket.write(`${request}\r\n`, () => socket.resetAndDestroy());
    await once(socket, 'close');
  }
  await demo.listen();
  // `null` is valid JSON but has no properties, so a handler that reads the message without a
  // check would throw.
  demo.sendFrame('null');
  expect(await demo.received()).toEqual([]);
  // The percent sequence in the path is incomplete and cannot be decoded; this has to end as a bad
  // request.
  expect((await fetch(`${platform.url}/%E0%A4%A`)).status).toBe(400);
});

test('a restart keeps the data and everybody signed in', async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'platform-'));
  // The file lets the second platform take over the data of the first; without it the data would
  // be kept in memory and lost on closing.
  const options = { port: 0, dataFile: path.join(folder, 'platform.db') };
  const first = await startPlatform(options);
  const before = await TestMember.signedIn(first);
  const [solution] = await before.get('solutions/');
  await before.rest('PATCH', `solutions/${solution.id}/`, { name: 'Kept' });
  await first.close();

  const second = await startPlatform({ ...options, seedRecords: 50 });
  const after = new TestMember(second);
  // The tokens of the first run are reused without signing in. They stay valid because the secret
  // they are checked with comes from the stored data.
  after.tokens = before.tokens;
  expect((await after.get('solutions/'))[0].name).toBe('Kept');
  const tables: { name: string }[] = await after.get(`applications/?solution=${solution.id}`);
  // The second start also asks for extra records. They arrive in a table of their own at the end,
  // while the renamed solution keeps its name.
  expect(tables.at(-1)?.name).toBe('Large table');
  await second.close();
  // The folder is removed only after the platform has closed the database file in it.
  await rm(folder, { recursive: true });
});
