/*
 * Checks on seeded data, without a server, which role may send which request, hear which channel
 * and learn which content. `requestBy` builds a request as a given role, `allowedRoles` runs just
 * the access check on it, and `toldTo` runs the real handlers and searches their answers. The
 * order of the roles carries meaning, since a single last role stands for it and all before it.
 * The tests share one set of data: some put back what they change, but the final one does not and
 * has to stay last.
 */
import { expect, test } from 'vitest';
import { PlatformData } from '../data/PlatformData.ts';
import type { Member } from '../data/types.ts';
import { compileFilter } from '../records/matchesFilter.ts';
import { createRouter } from '../routes.ts';
import { seed } from '../seed/seed.ts';
import { HttpError } from '../server/HttpError.ts';
import type { Platform } from '../server/Platform.ts';
import { PlatformRequest } from '../server/PlatformRequest.ts';
import { Access } from './Access.ts';
import { checked } from './checked.ts';
import type { rules } from './rules.ts';

/** Who has which role in the solution "Client Projects", from the most rights to the fewest. */
const people = {
  administrator: 'demo',
  manager: 'jonas.lindqvist',
  member: 'marcus.okafor',
  editor: 'hannah.weiss',
  contributor: 'diego.fernandez',
  commenter: 'emily.chen',
  viewer: 'tomasz.nowak',
  guest: 'nora.whitfield',
  assignee: 'grace.osei',
  stranger: 'yuki.tanaka',
  nobody: '',
};
type Role = keyof typeof people;
/**
 * Keeps the order in which `people` lists them, which the slices below rely on.
 */
const roles = Object.keys(people) as Role[];

const data = new PlatformData();
// Runs while the module loads, not in a hook, because the tables of cases below already need the
// ids.
seed(data);
/**
 * `nobody` has no member, so tests that need a member leave out the last role with `slice(0, -1)`.
 */
const memberAs = (role: Role) =>
  data.records.find(({ email }) => String(email) === `${people[role]}@kavroplenx.test`) as Member;
const idAs = (role: Role) => memberAs(role).id;

const projects = data.applications.find(({ name }) => name === 'Projects')!;
/**
 * For these roles the access level has the same name as the role.
 */
const levels = ['editor', 'contributor', 'commenter', 'viewer', 'assignee'] as const;
// The administrator and the stranger are not listed, so the first gets in by their role in the
// workspace and the second not at all. The member and the guest both have full access, yet the
// guest is refused some of what the member may do, such as adding records.
data.solutions.update(projects.solution, {
  permissions: {
    level: 'advanced',
    members: [
      ...levels.map((access) => ({ entity: idAs(access), access })),
      { entity: idAs('member'), access: 'full_access' },
      { entity: idAs('guest'), access: 'full_access' },
    ],
    teams: [],
    owners: [idAs('manager')],
  },
});
/** An application that only the administrator sees. */
const campaigns = data.applications.find(({ name }) => name === 'Campaigns')!;
// Nobody is listed, not even an owner, so that a request which touches this solution tells the
// administrator apart from everybody else.
data.solutions.update(campaigns.solution, {
  permissions: { level: 'private_to_me', members: [], teams: [], owners: [] },
});
const [held] = data.records.group(projects.id);
const by = { by: idAs('administrator'), on: '' };
/**
 * Created by the administrator and assigned to nobody, so that no other role has a claim to the
 * record beyond its access level. Tests that need such a claim add it themselves.
 */
const record = data.records.update(held!.id, { first_created: by, project_lead: [], assigned_to: [] });
/**
 * The author is the administrator for the same reason: whoever else may change the comment may do
 * so by their role.
 */
const comment = data.comments.update(data.comments.group(record.id)[0]!.id, { member: by.by });
const dashboard = data.reports.find(({ label }) => label === 'Studio Dashboard')!;
/**
 * A copy whose owner the cases below set to the member who is asking.
 */
const ownReport = data.reports.put({ ...dashboard, id: 'own' });
const widget = data.widgets.group(dashboard.id)[0]!;
const task = data.tasks.group(by.by)[0]!;
const members = data.accounts.get('northstar')!.members_application;

interface Content {
  query?: { [name: string]: string };
  body?: unknown;
  params?: { [name: string]: string };
}

function requestBy(role: Role, route: string, { query, body, params }: Content = {}) {
  const [method = '', path = ''] = route.split(' ');
  // Without a user the request counts as not signed in.
  const user = role === 'nobody' ? undefined : data.users.get(memberAs(role).user);
  // The platform is reduced to the parts given here, the data and a page origin; a check or
  // handler that used another part would fail.
  const request = new PlatformRequest({
    platform: { data, pagesOrigin: () => '' } as Platform,
    method,
    path,
    query: new URLSearchParams(query),
    headers: { 'account-id': 'northstar' },
    body,
    rawBody: Buffer.from(''),
    origin: '',
  });
  // Puts the user on the request itself, so that no session or token is needed. Defining the
  // property works even where the class offers only a getter, which an assignment would not.
  Object.defineProperty(request, 'signedInUser', { value: user });
  // The path is still the pattern with names such as `:record`, so the values are given here, one
  // for each name that the finders read. `params` comes last and can replace single ones.
  request.params = {
    solution: projects.solution,
    application: projects.id,
    record: record.id,
    report: dashboard.id,
    comment: comment.id,
    widget: widget.id,
    task: task.id,
    member: by.by,
    ...params,
  };
  return request;
}

/** The roles for which the access check lets a request through; its handler does not run. */
function allowedRoles(route: string, content?: Content) {
  return roles.filter((role) => {
    try {
      // The handler is replaced by one that returns true, so the result tells only whether the
      // check let the request through.
      return checked(route, () => true)(requestBy(role, route, content));
    } catch (error) {
      // 401 means not signed in and 403 means not allowed. Anything else, such as a 404, is thrown
      // on, so that a wrongly built request is not mistaken for a refusal.
      if (error instanceof HttpError && [401, 403].includes(error.status)) return false;
      throw error;
    }
  });
}

const inSolution = { body: { solution: projects.solution } };
const inApplication = { body: { application: projects.id } };

/** For each route the last of the roles that may send it; all roles before it may too. */
const lastAllowed: { [Route in keyof typeof rules]: Role | [Role, Content] } = {
  'GET accounts/': 'stranger',
  'GET accounts/:slug/': 'stranger',
  'GET users/check_auth/': 'nobody',
  'GET users/me/': 'stranger',
  'PATCH users/me/': 'stranger',
  'GET user_phones/': 'stranger',
  'PUT user_phones/bulk_update/': 'stranger',
  'GET user-preferences/preferences/': 'nobody',
  'GET modelfieldoptions/options/': 'nobody',
  'POST auth/set_new_password/': 'stranger',
  'POST auth/change_password/': 'stranger',
  'POST auth/reset_password/': 'nobody',
  'GET active_session/': 'stranger',
  'PUT active_session/:session/terminate/': 'stranger',
  'GET user_log/': 'stranger',
  'GET members/bulk/': 'stranger',
  'GET members/member_directory_list/': 'stranger',
  'GET current-member/': 'stranger',
  'PATCH members/:member/': 'administrator',
  'POST invite/check/': 'stranger',
  'POST invite/': 'administrator',
  'GET solutions/': 'stranger',
  'POST solutions/': 'manager',
  'GET solutions/:solution/': 'assignee',
  'PUT solutions/:solution/': 'manager',
  'PATCH solutions/:solution/': 'manager',
  'POST solutions/:solution/duplicate/': 'manager',
  'POST solutions/:solution/mark_as_deleted/': 'manager',
  'PUT solutions/:solution/permissions/': 'manager',
  'GET recently-accessed/': 'stranger',
  'POST recently-accessed/mark_as_viewed/': ['assignee', { body: { solution_id: projects.solution } }],
  'GET applications/': ['assignee', { query: { solution: projects.solution } }],
  'POST applications/': ['manager', inSolution],
  'POST applications/sort/': ['manager', inApplication],
  'GET applications/:application/': 'assignee',
  'PATCH applications/:application/': 'manager',
  'DELETE applications/:application/': 'manager',
  'GET applications/:application/delete_is_safe/': 'assignee',
  'POST applications/:application/duplicate/': 'manager',
  'POST applications/:application/move/': ['manager', inSolution],
  'GET fields-registry/': 'stranger',
  'GET fields-limits/': 'stranger',
  'POST applications/:application/available-fields-limits/': 'assignee',
  'POST applications/:application/sub-items-fields-limits/': 'assignee',
  'POST applications/:application/add_field_at/': 'manager',
  'PUT applications/:application/change_field/': 'manager',
  'POST applications/:application/duplicate_field/': 'manager',
  'POST applications/:application/delete_field/': 'manager',
  'POST applications/:application/records-for-report/': 'assignee',
  'POST applications/:application/records-for-report-switch/': 'assignee',
  'POST applications/:application/records/list/': 'assignee',
  'GET applications/:application/records/records_with_related/': 'assignee',
  'POST applications/:application/records/template/': 'assignee',
  'POST applications/:application/records/check_uniqueness/': 'assignee',
  'POST applications/:application/records/': 'contributor',
  'GET applications/:application/records/:record/': 'guest',
  'PATCH applications/:application/records/:record/': ['member', { body: { title: '' } }],
  'DELETE applications/:application/records/:record/': 'member',
  'GET applications/:application/records/:record/record_with_related/': 'guest',
  'POST applications/:application/records/:record/follow/': 'guest',
  'POST applications/:application/records/:record/unfollow/': 'guest',
  'POST bulk-records/': 'stranger',
  'POST deleted-records/': ['assignee', { body: { application_id: projects.id } }],
  'GET reports/': ['assignee', { query: { solution: projects.solution } }],
  'POST reports/': ['contributor', inApplication],
  'POST reports/order/': ['manager', { body: { order: [dashboard.id] } }],
  'POST reports/set_default/': ['manager', { body: { id: dashboard.id } }],
  'GET reports/:report/': 'assignee',
  'PATCH reports/:report/': 'manager',
  'POST reports/:report/visibility/': 'manager',
  'DELETE reports/:report/': 'manager',
  'GET folders/': ['assignee', { query: { application: projects.id } }],
  'POST folders/': ['contributor', inApplication],
  'GET dashboard/widget-registry/': 'stranger',
  'GET dashboard/widgets/': ['assignee', { query: { report: dashboard.id } }],
  'PATCH dashboard/widgets/:widget/': 'manager',
  'POST dashboard/get-widget-value/': 'stranger',
  'POST dashboard/duplicate-widgets/': [
    'manager',
    { body: { old_report: dashboard.id, new_report: dashboard.id } },
  ],
  'GET favorites/user-favorites/': 'stranger',
  'GET favorites/entities/': 'stranger',
  'POST favorites/user-favorites/add/': ['guest', { body: { model: 'record', object_id: record.id } }],
  'POST favorites/user-favorites/remove/': 'stranger',
  'POST favorites/user-favorites/pin/': 'stranger',
  'POST favorites/user-favorites/unpin/': 'stranger',
  'GET notifications/': 'stranger',
  'POST notifications/bulk_read/': 'stranger',
  'POST notifications/bulk_unread/': 'stranger',
  'POST notifications/bulk_delete/': 'stranger',
  'GET tags/': ['assignee', { query: { solution: projects.solution } }],
  'GET comments/': ['guest', { query: { record: record.id } }],
  'POST comments/': ['commenter', { body: { record: record.id } }],
  'PATCH comments/:comment/': 'manager',
  'DELETE comments/:comment/': 'manager',
  'POST comments/:comment/resolve/': 'manager',
  'POST comments/:comment/reactions/': 'commenter',
  'GET activity_history/': ['guest', { query: { target_id: record.id } }],
  'GET my-work/unresolved/': 'stranger',
  'GET my-work/resolved/': 'stranger',
  'GET my-work/settings/': 'stranger',
  'PATCH my-work/settings/:type/': 'stranger',
  'POST my-work/task/': 'stranger',
  'PATCH my-work/task/:task/': 'administrator',
  'GET solutiontemplates/': 'stranger',
  'GET solutioncategories/': 'stranger',
  'GET solutioncategorygroups/': 'stranger',
  'POST solutiontemplates/:template/install/': 'manager',
  'GET shared-files/store_security/': 'stranger',
  'GET shared-files/:handle/': 'stranger',
  'GET shared-files/:key/get_url/': 'stranger',
  'POST shared-files/bulk_create/': 'stranger',
  'GET places/autocomplete/': 'stranger',
  'GET places/details/': 'stranger',
  'GET country-code-by-ip-address/': 'nobody',
  'POST editor/serialize/': 'stranger',
  'GET cover_templates/': 'nobody',
  'GET cover_templates/:cover/': 'nobody',
};

test.each(Object.entries(lastAllowed))('%s: allowed as far as %j', (route, last) => {
  const [role, content] = typeof last === 'string' ? [last] : last;
  // For `contributor`, the fifth role, this expects the first five, from administrator to
  // contributor. A role that is allowed too much fails the test as much as one that is allowed too
  // little.
  expect(allowedRoles(route, content)).toEqual(roles.slice(0, roles.indexOf(role) + 1));
});

test.each([
  'DELETE applications/:application/',
  'POST applications/:application/duplicate/',
  'POST applications/:application/move/',
])('%s: never allowed for the table of members', (route) => {
  // The body is only needed by the move. Not even the administrator may do these things to this
  // table.
  expect(allowedRoles(route, { ...inSolution, params: { application: members } })).toEqual([]);
});

/** Requests about a solution, or about something in it, that change nothing there. */
const harmless = [
  /^GET /,
  /-limits|mark_as_(viewed|deleted)/,
  /records-for-report|records\/(list|template|check_uniqueness)|deleted-records|get-widget-value/,
  /favorites/,
];

test('a deleted solution and its tables are read, but take nothing any more', () => {
  const { solution } = projects;
  // Routes that name something of the solution in their path, and those that got a body or a query
  // above because they name it there.
  const concerned = Object.entries(lastAllowed).filter(
    ([route, last]) =>
      /:(solution|application|record|report|comment|widget)\//.test(route) || typeof last !== 'string',
  );
  // Asks as the administrator, whose rights cover all these routes, so that a 404 can only come
  // from the deletion.
  const refusing = concerned.filter(([route, last]) => {
    const [, content] = typeof last === 'string' ? [] : last;
    // Deleted just for the one check; `finally` restores the solution even when the check throws,
    // since the other tests need it.
    data.solutions.update(solution, { delete_date: '2027-01-01T00:00:00Z' });
    try {
      checked(route, () => true)(requestBy('administrator', route, content));
      return false;
    } catch (error) {
      return error instanceof HttpError && error.status === 404;
    } finally {
      data.solutions.update(solution, { delete_date: null });
    }
  });
  const changing = concerned.filter(([route]) => !harmless.some((pattern) => pattern.test(route)));
  // Both lists are filtered from `concerned` and so have the same order. Comparing them whole
  // finds a change that still gets through as well as a read that is refused. A new route that
  // changes nothing has to match a pattern in `harmless`.
  expect(refusing.map(([route]) => route)).toEqual(changing.map(([route]) => route));
});

const change = 'PATCH applications/:application/records/:record/';
const changeField = 'PUT applications/:application/change_field/';

/** A request for another choice of a field that lets members add some. */
function withChoice(renamed = {}) {
  const priority = projects.structure.find(({ slug }) => slug === 'priority')!;
  // Changes the seeded field itself, and stays in force after the call, because the check has to
  // find the permission in the stored field.
  priority.params.new_choices_allowed = true;
  const [first, ...others] = priority.params.choices as object[];
  // Only the first choice takes `renamed`; by default it stays as it is. The array is new, so the
  // stored choices are not touched and each call starts from the same ones.
  const choices = [{ ...first, ...renamed }, ...others, { label: 'Later', value: 'later' }];
  return { ...priority, icon: 'select-single-inverse', params: { ...priority.params, choices } };
}

test('a record is only found in its own table', () => {
  const route = 'PATCH applications/:application/records/:record/';
  // The record belongs to Projects but is asked for under Campaigns. `allowedRoles` throws the 404
  // on instead of counting it as a refusal.
  expect(() => allowedRoles(route, { params: { application: campaigns.id } })).toThrow('404');
});

interface Case extends Content {
  what: string;
  route?: string;
  /** What the record is to the member before they ask. */
  mark?: (id: string) => object;
  /**
   * Like `mark`, but for claims to something other than the record, such as a task or a comment.
   */
  prepare?: (id: string) => void;
  allowed: Role[];
}

test.each<Case>([
  {
    what: 'changes what they have created',
    // An editor may change what they have created. The contributor and the assignee are missing
    // here, because their right depends on the assignment in the next case.
    mark: (id) => ({ first_created: { by: id, on: '' } }),
    allowed: ['administrator', 'manager', 'member', 'editor'],
  },
  {
    what: 'changes what is assigned to them',
    // The reverse of the case before: the contributor and the assignee get in, and the editor does
    // not, since the record is not their own work.
    mark: (id) => ({ assigned_to: [id] }),
    allowed: ['administrator', 'manager', 'member', 'contributor', 'assignee'],
  },
  {
    what: 'sets the status',
    body: { status: { value: 'backlog' } },
    allowed: ['administrator', 'manager', 'member', 'guest'],
  },
  {
    what: 'adds a private report',
    route: 'POST reports/',
    body: { application: projects.id, private_member: 'x' },
    allowed: roles.slice(0, roles.indexOf('stranger')),
  },
  {
    what: 'links a record that only the administrator sees',
    body: { client: [data.records.group(campaigns.id)[0]!.id] },
    allowed: ['administrator'],
  },
  {
    what: 'adds a choice',
    route: changeField,
    body: withChoice(),
    allowed: ['administrator', 'manager', 'member', 'editor', 'contributor', 'assignee'],
  },
  {
    what: 'adds a choice and renames another',
    route: changeField,
    body: withChoice({ label: 'Now' }),
    allowed: ['administrator', 'manager'],
  },
  {
    what: 'moves a table to a solution that only the administrator sees',
    route: 'POST applications/:application/move/',
    body: { solution: campaigns.solution },
    allowed: ['administrator'],
  },
  {
    what: 'deletes the profile of the administrator',
    params: { application: members, record: by.by },
    body: { status: { value: '3' } },
    allowed: ['administrator'],
  },
  {
    what: 'changes a task that they have given to somebody else',
    route: 'PATCH my-work/task/:task/',
    // Even the stranger may do this, since a task depends on no solution.
    prepare: (id) => data.tasks.update(task.id, { first_created: { by: id, on: '' } }),
    allowed: roles.slice(0, -1),
  },
  {
    what: 'resolves a comment that is assigned to them',
    route: 'POST comments/:comment/resolve/',
    // Being assigned to the comment is enough for all who see the record. The assignee sees only
    // records assigned to them, and this one is not, so they are left out.
    prepare: (id) => data.comments.update(comment.id, { assigned_to: id }),
    allowed: roles.slice(0, roles.indexOf('assignee')),
  },
  {
    what: 'orders an own view',
    route: 'POST reports/order/',
    body: { order: [ownReport.id] },
    allowed: roles.filter((role) => !['guest', 'stranger', 'nobody'].includes(role)),
  },
  {
    what: 'orders an own view and one of others',
    route: 'POST reports/order/',
    body: { order: [ownReport.id, dashboard.id] },
    allowed: ['administrator', 'manager'],
  },
  {
    what: 'links an application that only the administrator sees',
    route: 'POST applications/:application/add_field_at/',
    body: { field: { params: { linked_application: campaigns.id } } },
    allowed: ['administrator'],
  },
])('who $what: $allowed', ({ route = change, mark, prepare, body = { title: '' }, params, allowed }) => {
  // Each role in turn gets the claim that the case describes and is then asked about alone. With
  // one claim for all, only the member named in it would show its effect.
  const found = roles.slice(0, -1).filter((role) => {
    // Replaces the whole record, so the claim of the previous role is gone.
    data.records.put({ ...record, ...mark?.(idAs(role)) });
    data.reports.update(ownReport.id, { owner: idAs(role) });
    prepare?.(idAs(role));
    // `allowedRoles` tries every role, but the claim belongs to this one, so only its own result
    // counts.
    return allowedRoles(route, { body, params }).includes(role);
  });
  // Without this, the last role would keep its claim to the record in the tests that follow.
  data.records.put(record);
  expect(found).toEqual(allowed);
});

test.each<{ channel: string; last: Role }>([
  { channel: 'solutions', last: 'stranger' },
  { channel: `solution-${projects.solution}-report`, last: 'assignee' },
  { channel: `application-${projects.id}-record`, last: 'assignee' },
  { channel: `record-${record.id}`, last: 'guest' },
  { channel: `record-${record.id}-comments`, last: 'guest' },
  { channel: `edit-record-${record.id}-modal`, last: 'guest' },
  { channel: `my-work-${by.by}`, last: 'administrator' },
  { channel: `notifications-${by.by}`, last: 'administrator' },
])('$channel is heard as far as $last', ({ channel, last }) => {
  const account = data.accounts.get('northstar')!;
  const listeners = roles
    .slice(0, -1)
    .filter((role) => new Access(data, account, memberAs(role)).hears(channel));
  expect(listeners).toEqual(roles.slice(0, roles.indexOf(last) + 1));
});

const secret = 'Secret';
/**
 * A chart of the titles, grouped by the given field. Grouping by `title` shows the titles
 * directly, grouping by `link` those of the linked records.
 */
const drawn = (application: string, slug: string): [string, Content] => {
  const params = { application, chart_type: 'column', values: [{ slug: 'title' }], categories: [{ slug }] };
  return [
    'POST dashboard/get-widget-value/',
    { body: { widget_type: 'chart-widget', widget_params: params } },
  ];
};
/** An application that everybody sees; its records link to the one that not everybody sees. */
const open = data.applications.find(({ name }) => name === 'Equipment')!;
/**
 * Picks the routes that give content back: all GET routes and those POST routes that list or
 * search records.
 */
const reading = /^GET|-records\/|records-for-report|records\/list/;
/**
 * Takes over the bodies and queries from the table above. The last three add what it lacks: a bulk
 * request that names the record, and the charts.
 */
const questions: [string, Content?][] = [
  ...Object.entries(lastAllowed)
    .filter(([route]) => reading.test(route))
    .map(([route, last]): [string, Content?] => [route, typeof last === 'string' ? undefined : last[1]]),
  ['POST bulk-records/', { body: [{ record: record.id }] }],
  drawn(projects.id, 'title'),
  drawn(open.id, 'link'),
];

/** The routes whose answers have the secret. */
async function toldTo(role: Role) {
  // Unlike `allowedRoles` this runs the real handlers, because an answer can be permitted as a
  // whole and still contain a name that has to be left out.
  const router = createRouter();
  const told = new Set<string>();
  for (const [route, content] of questions) {
    // Every question is put about both tables: the one that holds the hidden record, and the open
    // one that only links to it.
    for (const application of [open.id, projects.id]) {
      const request = requestBy(role, route, { ...content, params: { application } });
      // The router sees names such as `:record` as ordinary parts of the path; the handler reads
      // the values that `requestBy` has set.
      const { handler } = router.match(request.method, `/api/v1/${request.path}`);
      // Being async, it turns an error thrown at once into a rejection, so that the next line
      // catches both kinds.
      const ask = async () => JSON.stringify(await handler?.(request));
      // The message of a refusal counts as an answer, since it could give away the name as well.
      const answer = await ask().catch(({ message }: HttpError) => message);
      // A handler without a result gives undefined here, as `JSON.stringify` does for it.
      if (answer?.includes(secret)) told.add(route);
    }
  }
  return [...told];
}

/** How many records a member finds by the title of what they link to. */
function countFound(role: Role) {
  // A filter can tell something without showing it: a match on "Secret" would reveal what the
  // linked record is called. So the count has to depend on who asks.
  const filter = { fields: [{ field: 'link', comparison: 'contains', value: secret }] };
  return data.records
    .group(open.id)
    .filter(compileFilter(filter, data.applications.get(open.id), requestBy(role, 'GET '))).length;
}

test('who does not see a record, a view or a whole solution learns nothing of it, whatever they ask for', async () => {
  // From here the secret is put wherever a route might pick it up: in a record, a deleted record,
  // a comment, a private view and, through links, next to the records of an open table.
  data.records.put({ ...record, title: secret });
  const deleted_date = { date: '2027-01-01T00:00:00Z', include_time: true };
  data.records.put({ ...record, id: `${secret}-record`, title: secret, deleted_date });
  // The assignee is assigned to the comment but not to its record, which must not be enough to
  // read the comment.
  data.comments.update(comment.id, {
    message: { data: {}, preview: secret },
    assigned_to: idAs('assignee'),
  });
  data.reports.put({ ...dashboard, id: 'private', label: secret, is_private: true, private_member: by.by });
  const link = {
    slug: 'link',
    label: '',
    field_type: 'linkedrecordfield',
    params: { linked_application: projects.id },
  };
  data.applications.update(open.id, { structure: [...open.structure, link] });
  // Every record of the open table now leads to the hidden one, so any list of them could show its
  // title.
  for (const device of data.records.group(open.id)) data.records.update(device.id, { link: [record.id] });
  // The stars are stored directly, without asking whether the member may see the things. Lists of
  // favorites then have to leave out what is hidden from the one who asks.
  for (const role of ['administrator', 'assignee', 'stranger'] as const) {
    const { user } = memberAs(role);
    const starred = { solution: projects.solution, report: dashboard.id, record: record.id };
    for (const [model, object_id] of Object.entries(starred)) {
      const favorites = [{ object_id, pinned_on: null, order: 0 }];
      const group = { id: `northstar-${user}-${model}`, account: 'northstar', user: user!, model };
      data.favorites.put({ ...group, favorites });
    }
  }
  // Routes where the administrator is sure to meet the secret. If these questions did not find it,
  // the empty results for the other roles would prove nothing.
  const known = [
    'GET comments/',
    'GET reports/',
    'POST dashboard/get-widget-value/',
    'POST deleted-records/',
  ];
  expect([await toldTo('administrator'), countFound('administrator') > 0]).toEqual([
    expect.arrayContaining(known),
    true,
  ]);
  // The assignee may enter the solution and the table, but neither the record, its comment nor the
  // private view may reach them, and the filter finds 0 records.
  expect([await toldTo('assignee'), countFound('assignee')]).toEqual([[], 0]);

  // Only renamed after the check of the assignee, who may know these names. For the stranger, even
  // the name of the solution, the table or the view is a secret.
  data.solutions.update(projects.solution, { name: secret });
  data.applications.update(projects.id, { name: secret });
  data.reports.update(dashboard.id, { label: secret });
  // An assignment does not open a solution that the member has no access to, so the stranger must
  // still learn nothing.
  data.records.update(record.id, { assigned_to: [idAs('stranger')] });
  expect(await toldTo('stranger')).toEqual([]);
});
