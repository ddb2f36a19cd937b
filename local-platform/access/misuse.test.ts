/*
 * Runs one platform for all its tests and talks to it over HTTP and a socket, to check that odd,
 * oversized or overreaching requests neither disturb other members nor tell them more than they
 * may see. Before the tests, an admin and a guest with a workspace of their own are signed in;
 * `addSolution` then builds further tables, with a chosen access for a colleague. The tests share
 * the platform and its data, so what one creates is still there for the next. `ask` sends raw
 * requests where the headers or the path are what matters.
 */
import { once } from 'node:events';
import { createServer, request, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let admin: TestMember;
/** Sees what all members see, and administers a workspace of their own. */
let guest: TestMember;
/** A table in the guest's own workspace. */
let ownTable = '';

// The order matters: members need a running platform to sign in, and the guest's workspace is
// switched before the solution is created, so that the table lies in the workspace that the guest
// administers.
beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
  guest = await TestMember.signedIn(platform, 'nora.whitfield@kavroplenx.test');
  guest.workspace = (await guest.register('accounts.Account/CreateAccount', { name: 'Own' })).body.slug;
  const { applications } = (await guest.rest('POST', 'solutions/', {})).body;
  // Ends with a slash, so that a route can be appended directly.
  ownTable = `applications/${applications[0].id}/`;
});
// Returns the promise of `close`, so that Vitest waits until the platform has shut down.
afterAll(() => platform.close());

/**
 * The cases below alter this plain field in one property each, so that a refusal can be put down
 * to that property.
 */
const text = { slug: 'mine', label: 'Mine', field_type: 'textfield', params: {} };

// The slugs are names that a record already uses for itself, such as `id`, or that plain objects
// inherit, such as `toString`. The field type `constructor` is inherited in the same way: a lookup
// in an object literal would find something under it. The remaining cases have `params` of a shape
// that code reading them might not expect.
test.each([
  ...['id', 'application_id', 'ranking', 'toString', '__proto__'].map((slug) => ({ ...text, slug })),
  { ...text, slug: 'followed_by' },
  { ...text, field_type: 'constructor' },
  { ...text, params: null },
  { ...text, params: { choices: [null] } },
  { ...text, params: { structure: [{ slug: 'part' }] } },
])('a field that would break the records of others is refused: %j', async (field) => {
  // A field can get its settings in two ways, by being added or by being changed, so both have to
  // refuse the same ones.
  for (const [method, route] of [
    ['POST', 'add_field_at'],
    ['PUT', 'change_field'],
  ] as const) {
    // `add_field_at` expects the field under the key `field`, whereas `change_field` takes the
    // field itself as the body.
    const body = method === 'POST' ? { field } : field;
    expect((await guest.rest(method, `${ownTable}${route}/`, body)).status).toBeGreaterThanOrEqual(400);
  }
});

/** A solution with one table and a record; one colleague has this access to it. */
async function addSolution(owner: TestMember, colleague?: TestMember, access?: string) {
  // A new solution comes with a table, and the first one is what the helper works with.
  const { id, applications } = (await owner.rest('POST', 'solutions/', {})).body;
  if (colleague) {
    // Permissions name members by their id in the workspace, which `current-member/` tells to the
    // colleague.
    const members = [{ entity: (await colleague.get('current-member/')).id, access }];
    const permissions = { level: 'advanced', members };
    // Checked here because a test would otherwise go on with the wrong access and could pass for
    // the wrong reason.
    expect((await owner.rest('PUT', `solutions/${id}/permissions/`, permissions)).status).toBe(204);
  }
  const table = `applications/${applications[0].id}/`;
  // Gives only the body, so a refused record shows up as missing values in the caller's checks.
  const add = async (values: object) => (await owner.rest('POST', `${table}records/`, values)).body;
  // Gives the whole answer, since some callers need its status. The label is a default that
  // `field` can override.
  const addField = (field: object) =>
    owner.rest('POST', `${table}add_field_at/`, { field: { label: 'Field', ...field } });
  return { id: id as string, application: applications[0].id as string, table, add, addField };
}

// The manager can build fields, titles and charts in a table of their own, and tries through each
// of them to change a table that they only view or to read one that they do not see.
test('links and titles reach nothing that their author may only look at, or not see', async () => {
  const manager = await TestMember.signedIn(platform, 'jonas.lindqvist@kavroplenx.test');
  const shown = await addSolution(admin, manager, 'viewer');
  // The admin is entered as their own colleague: this sets the level to `advanced` with nobody
  // else listed, which hides the solution from the manager.
  const hidden = await addSolution(admin, admin, 'viewer');
  const [seen, secret] = [await shown.add({ title: 'Seen' }), await hidden.add({ title: 'Secret' })];
  const own = await addSolution(manager);

  // The platform looks for the other end of a link itself.
  const params = { linked_application: shown.application, symmetric_field: 'status' };
  // Names the existing `status` field of the other table as the counterpart of the link. If the
  // platform took this name over, linking a record would write into that field, and deleting the
  // link would remove it.
  await own.addField({ slug: 'link', field_type: 'linkedrecordfield', params });
  await own.add({ title: 'Mine', link: [seen.id] });
  // `get` gives the body, so this `status` is the field of the record, not the status of the HTTP
  // answer.
  expect((await admin.get(`${shown.table}records/${seen.id}/`)).status).toEqual(seen.status);
  await manager.rest('POST', `${own.table}delete_field/`, { slug: 'link' });
  const { structure } = (await admin.get(shown.table)) as { structure: { slug: string }[] };
  // The manager has deleted their link by now; the field that it named must still be in the other
  // table.
  expect(structure.map(({ slug }) => slug)).toContain('status');

  await own.addField({ slug: 'note', field_type: 'textfield' });
  const title = { slug: 'title', label: 'Title', field_type: 'recordtitlefield' };
  const generated = { is_auto_generated: true, template: '[[note]]' };
  await manager.rest('PUT', `${own.table}change_field/`, { ...title, params: generated });
  // The note holds the id of a hidden record as mere text. The title generated from it has to stay
  // that text and must not turn into the title of the record with this id.
  expect((await own.add({ note: secret.id })).title).toBe(secret.id);
  const chart = { application: own.application, chart_type: 'bar', categories: [{ slug: 'note' }] };
  const widget = { widget_type: 'chart-widget', widget_params: { ...chart, values: [{ slug: 'title' }] } };
  const drawn = (await manager.rest('POST', 'dashboard/get-widget-value/', widget)).body;
  // Shows that the chart has drawn the record at all; without this, an empty answer would also
  // pass the next check.
  expect(JSON.stringify(drawn)).toContain(secret.id);
  expect(JSON.stringify(drawn)).not.toContain('Secret');

  // The link leads to the manager's own table, but its default value is a record of the hidden
  // one, so new records must start without it.
  const toItself = { linked_application: own.application, default_value: [secret.id] };
  await own.addField({ slug: 'preset', field_type: 'linkedrecordfield', params: toItself });
  expect((await own.add({ title: 'New' })).preset ?? []).toEqual([]);
  // An administrator has linked the manager's table to one that the manager does not see.
  const toSecret = { slug: 'secret', label: 'Secret', field_type: 'linkedrecordfield' };
  const link = { field: { ...toSecret, params: { linked_application: hidden.application } } };
  await admin.rest('POST', `${own.table}add_field_at/`, link);
  // The manager tries to read the hidden titles through the admin's link, first with a lookup
  // field and then with a title template. Both need sight of the linked table, hence 403 twice.
  const lookup = { linked_field: 'secret', field_selection: 'title' };
  const byTitle = { ...title, params: { is_auto_generated: true, template: '[[secret]]' } };
  expect([
    (await own.addField({ slug: 'seen', field_type: 'lookupfield', params: lookup })).status,
    (await manager.rest('PUT', `${own.table}change_field/`, byTitle)).status,
  ]).toEqual([403, 403]);
});

test('no settings of one member stop the requests of others', async () => {
  const shared = await addSolution(admin);
  const visitor = await TestMember.signedIn(platform, 'jonas.lindqvist@kavroplenx.test');
  const own = await addSolution(visitor);
  // Text cannot be made of this object: its `toString` is a number, so `String()` throws a
  // TypeError. It stands where a slug is expected.
  await own.addField({ slug: 'odd', field_type: 'textfield', params: { linked_field: { toString: 1 } } });
  // The view is private, but it belongs to the table that the admin works in, so its odd state
  // lies next to the data that the requests below touch.
  const view = { application: shared.application, is_private: true, state: { spotlights: [null] } };
  expect((await visitor.rest('POST', 'reports/', view)).status).toBe(200);

  await shared.addField({ slug: 'note', field_type: 'textfield' });
  const { id } = await shared.add({ title: 'New' });
  // The elements are awaited one after the other: `followed_by` becomes null first, then the
  // visitor follows the same record, and at last the admin deletes a field while the odd field and
  // view exist.
  expect([
    (await admin.rest('PATCH', `${shared.table}records/${id}/`, { title: 'Changed', followed_by: null }))
      .status,
    (await visitor.rest('POST', `${shared.table}records/${id}/follow/`)).status,
    (await admin.rest('POST', `${shared.table}delete_field/`, { slug: 'note' })).status,
  ]).toEqual([200, 204, 200]);
});

// The assignee has one record of the table and listens to the channels of the whole table, while
// the admin works on a record that is not theirs.
test('whoever sees only their own records hears nothing of the others', async () => {
  const assignee = await TestMember.signedIn(platform, 'grace.osei@kavroplenx.test');
  const { table, application, add } = await addSolution(admin, assignee, 'assignee');
  const { id } = await assignee.get('current-member/');
  const own = await add({ title: 'Own', assigned_to: [id] });
  const other = await add({ title: 'Other', priority: 'high' });
  await admin.listen(`edit-record-${other.id}-modal`);
  const edit = (action: string) =>
    admin.tell('record-presence', `record_edit_${action}`, { record_id: other.id });
  edit('start');
  // Waits for the push about the started edit, so that the platform knows of it before the
  // assignee begins to listen.
  await admin.received();
  const channels = [`application-${application}-presence`, `application-${application}-record`];
  await assignee.listen(...channels, `record-${other.id}-comments`);
  // The list of present editors arrives empty although the admin is editing the other record just
  // now.
  expect(await assignee.received()).toEqual([{ action: 'get_all', action_data: [] }]);
  // Emptied so that the later checks see only what comes after this point.
  assignee.pushes.length = 0;
  edit('finish');
  await admin.received();
  admin.pushes.length = 0;
  // The opposite direction: the assignee announces an edit of a record that they do not see, and
  // the admin, who has its form open, must not be told.
  assignee.tell('record-presence', 'record_edit_start', { record_id: other.id });
  await assignee.received();
  expect(await admin.received()).toEqual([]);

  await add({ title: 'New' });
  await admin.rest('PATCH', `${table}records/${other.id}/`, { title: 'Changed' });
  const mention = { type: 'mention', attrs: { id, title: 'Grace' } };
  const message = { data: { type: 'doc', content: [mention] } };
  await admin.rest('POST', 'comments/', { record: other.id, message });
  // Covers everything since the pushes were emptied: the end of the edit, the new record, the
  // change and the comment.
  expect(await assignee.received()).toEqual([]);
  const notifications: { target: { target_extra: object } }[] = await assignee.get('notifications/');
  // A mention normally concerns the person mentioned, but not where they do not see the record.
  // Other notifications may exist, so only those about comments are looked at.
  expect(notifications.filter(({ target }) => 'comment_id' in target.target_extra)).toEqual([]);

  // The values of a whole column are reduced to those of the records that they see.
  const priority = { slug: 'priority', label: 'Priority', field_type: 'textfield', params: {} };
  await admin.rest('PATCH', `${table}records/${own.id}/`, { priority: 'low' });
  // Two records have a priority, `low` in the own one and `high` in the other. The push about the
  // changed column must carry only the first.
  await admin.rest('PUT', `${table}change_field/`, priority);
  const values = (await assignee.received()).flatMap(({ action_data: data }) =>
    Object.keys((data as { args?: { record_values?: object } }).args?.record_values ?? {}),
  );
  expect(values).toEqual([own.id]);
});

test('a private view stays where it is, whatever its owner sends', async () => {
  const solutions: { id: string; name: string }[] = await admin.get('solutions/');
  const [open, secret] = solutions.map(({ id }) => id);
  // From here on the second solution is out of the visitor's sight, which makes its table a target
  // that the view must not reach.
  await admin.rest('PUT', `solutions/${secret}/permissions/`, { level: 'private_to_me' });
  const tableOf = async (solution = '') => (await admin.get(`applications/?solution=${solution}`))[0].id;
  const [application, target] = [await tableOf(open), await tableOf(secret)];

  const visitor = await TestMember.signedIn(platform, 'nora.whitfield@kavroplenx.test');
  const { id } = (await visitor.rest('POST', 'reports/', { application, is_private: true })).body;
  const changes = {
    application: target,
    solution: secret,
    is_private: false,
    is_default: true,
    label: 'Mine',
  };
  // The request is not refused as a whole: the new label is taken, while the values that would
  // move or publish the view are left out.
  expect((await visitor.rest('PATCH', `reports/${id}/`, changes)).body).toMatchObject({
    application,
    solution: open,
    is_private: true,
    is_default: false,
    label: 'Mine',
  });
});

/** Unlike `fetch` it sends any host and any path. */
async function ask(url: string, path: string, headers: { [name: string]: string } = {}) {
  // The `path` option replaces the path of `url`, and a `host` header replaces the one that Node
  // would derive from it.
  const sent = request(url, { path, headers });
  sent.end();
  // `once` rejects if the request emits `error` first, so a connection that is cut makes `ask`
  // fail instead of wait.
  const [answer] = (await once(sent, 'response')) as [IncomingMessage];
  return { status: answer.statusCode, headers: answer.headers, text: (await answer.toArray()).join('') };
}

test('other web pages can neither ask the platform nor listen to it, by whatever name they reach it', async () => {
  const path = '/api/v1/users/check_auth/';
  const statusFor = async (headers: { [name: string]: string }) =>
    (await ask(platform.url, path, headers)).status;
  // Refused are a foreign origin, the origin `null` of a page without one, and a foreign host name
  // even without an origin. Accepted are an IP address as host, also with an origin on another
  // port of it, the loopback address of IPv6, and a request that sets neither header.
  expect(
    await Promise.all([
      statusFor({ origin: 'https://evil.example' }),
      statusFor({ origin: 'null' }),
      statusFor({ host: 'evil.example' }),
      statusFor({ host: '192.168.1.20:8090', origin: 'http://192.168.1.20:8091' }),
      statusFor({ host: '[::1]:8090' }),
      statusFor({}),
    ]),
  ).toEqual([403, 403, 403, 200, 200, 200]);

  const listen = { connection: 'Upgrade', upgrade: 'websocket', origin: 'https://evil.example' };
  // The upgrade gets no HTTP answer; the connection just closes, which Node reports with these
  // words.
  await expect(ask(platform.url, '/socket', listen)).rejects.toThrow('socket hang up');
  // Embedded pages have no origin either, and need the app's fonts.
  expect((await ask(platform.url, '/', { origin: 'null' })).headers['access-control-allow-origin']).toBe('*');
});

test('the development server cannot be used to reach others', async () => {
  // Each server answers any request with its own name, so the text shows which of the two was
  // reached.
  const servers = ['page', 'secret'].map((name) => createServer((_, answer) => answer.end(name)).listen(0));
  const [page, secret] = servers.map(
    (server) => `http://localhost:${(server.address() as AddressInfo).port}`,
  );
  const developed = await startPlatform({ port: 0, pageServerUrl: page });
  // Sends a full URL where a path belongs. Resolved against the address of the page server, such a
  // URL would replace it, and the answer would be `secret`.
  expect((await ask(developed.url, `${secret}/admin`)).text).toBe('page');
  await developed.close();
  for (const server of servers) server.close();
});

test('no message ends the process, and no text makes others wait', async () => {
  await guest.listen();
  const endless = { payload: { action: 'init_account', action_data: { account_id: { toString: 1 } } } };
  // Valid JSON that is no object, text that is no JSON, and a message whose account id cannot be
  // made into text. That the requests below are answered shows that the process has survived them.
  for (const message of ['null', '{', JSON.stringify(endless)]) guest.sendFrame(message);
  expect(await guest.received()).toEqual([]);

  const started = performance.now();
  // Long enough that a pattern which retries from every character would be noticeably slow.
  const email = '@'.repeat(100_000);
  const answers = [await guest.register('signup.Signup/StartSignup', { email, captcha_token: 'token' })];
  // Calculated from itself, many times on each level.
  const formula = {
    ...text,
    slug: 'sum',
    field_type: 'formulafield',
    params: { formula: '{sum}+'.repeat(20) },
  };
  await guest.rest('POST', `${ownTable}add_field_at/`, { field: formula });
  // A title nested 1,000 arrays deep and one that cannot be made into text. With the email above
  // this gives the three answers of 400.
  for (const title of [JSON.parse('['.repeat(1000) + ']'.repeat(1000)), { toString: 1 }])
    answers.push(await guest.rest('POST', `${ownTable}records/`, { title }));
  expect(answers.map(({ status }) => status)).toEqual([400, 400, 400]);
  // The formula field itself may exist; its value in a record is null.
  expect((await guest.rest('POST', `${ownTable}records/`, { title: 'Sum' })).body.sum).toBe(null);
  const number = { ...text, slug: 'number', field_type: 'numberfield' };
  await guest.rest('POST', `${ownTable}add_field_at/`, { field: number });
  // As a number this is just 0. The filter below makes the platform compare it, and only the time
  // that this takes matters.
  await guest.rest('POST', `${ownTable}records/`, { number: `${'0'.repeat(300_000)}e1` });
  const filter = { fields: [{ field: 'number', comparison: 'is_equal_to', value: '0' }] };
  await guest.rest('POST', `${ownTable}records/list/`, { filter });
  expect(performance.now() - started).toBeLessThan(3000);
});

test('a new password ends all other sessions, and two sessions make no pair', async () => {
  // The first two are separate sessions of the same user, the third belongs to somebody else.
  const [one, other, colleague] = await Promise.all(
    ['emily.chen', 'emily.chen', 'diego.fernandez'].map((name) =>
      TestMember.signedIn(platform, `${name}@kavroplenx.test`),
    ),
  );
  const mixed = new TestMember(platform);
  // Access token and refresh token are each genuine, but come from different users.
  mixed.tokens = { access: one!.tokens.access, refresh: colleague!.tokens.refresh };
  expect((await mixed.register('login.Login/RefreshToken', {}, true)).status).toBe(401);

  await one!.register('login.Login/ResetPassword', { password: 'Changed-1234' });
  const renew = async (member: TestMember | undefined) =>
    (await member!.register('login.Login/RefreshToken', {}, true)).status;
  // The session that changed the password goes on and the user's other one has ended. The
  // colleague's still works too, although its refresh token was part of the refused pair.
  expect([await renew(one), await renew(other), await renew(colleague)]).toEqual([200, 401, 200]);
});
