import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Notification } from '../data/types.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let admin: TestMember;
let colleague: TestMember;
let id: string;
let records: string;
let members: string;
/** Mentions the colleague, also through a team. */
let documents: { [who: string]: object };

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
  colleague = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test');
  const { applications } = (await admin.rest('POST', 'solutions/', {})).body;
  records = `applications/${applications[0].id}/records/`;
  const own = await colleague.get('current-member/');
  id = own.id;
  members = `applications/${own.application_id}/records/`;
  for (const field_type of ['checklistfield', 'richtextareafield', 'subitemsfield']) {
    const field = { slug: field_type.slice(0, -5), label: field_type, field_type, params: {} };
    await admin.send('POST', `applications/${applications[0].id}/add_field_at/`, { field });
  }
  const mention = (named: string) => ({
    data: {
      type: 'doc',
      content: [{ type: 'paragraph', content: [{ type: 'mention', attrs: { id: named } }] }],
    },
  });
  const team = (await admin.send('POST', await teamsPath(), { name: 'Divers', owners: [id] })).id as string;
  documents = { themselves: mention(id), team: mention(team) };
});
afterAll(() => platform.close());

async function teamsPath() {
  const tables: { id: string; name: string }[] = await admin.get('applications/?system=true');
  return `applications/${tables.find(({ name }) => name === 'Teams')!.id}/records/`;
}

const listed = (): Promise<Notification[]> => colleague.get('notifications/');

/** What the administrator does with a new record that the colleague follows. */
async function change(...changes: object[]) {
  const record = `${records}${(await colleague.send('POST', records, {})).id as string}/`;
  for (const values of changes) await admin.send('PATCH', record, values);
  return record;
}

/** Assigned to the colleague by the administrator. */
const assign = async () =>
  `${records}${(await admin.rest('POST', records, { assigned_to: [id] })).body.id as string}/`;

test.each<{ what: string; act: () => Promise<unknown>; told: string[] }>([
  { what: 'assigned to a record', act: assign, told: ['record_assignment'] },
  {
    what: 'still assigned to a record with another assignee',
    async act() {
      const { id: other } = await admin.get('current-member/');
      return admin.rest('PATCH', await assign(), { assigned_to: [id, other] });
    },
    told: ['record_assignment'],
  },
  { what: 'their own assignee', act: () => colleague.rest('POST', records, { assigned_to: [id] }), told: [] },
  {
    what: 'made a follower of a record',
    act: async () => {
      const record = (await admin.rest('POST', records, {})).body.id as string;
      return admin.rest('PATCH', `${records}${record}/`, { followed_by: [id] });
    },
    told: [],
  },
  {
    what: 'described differently by somebody else',
    act: () => admin.rest('PATCH', `${members}${id}/`, { department: 'Sales' }),
    told: ['profile_update'],
  },
  {
    what: 'described differently by themselves',
    act: () => colleague.rest('PATCH', 'users/me/', { department: 'Marketing' }),
    told: [],
  },
  {
    what: 'the author of a comment that somebody resolves',
    async act() {
      const record = (await colleague.rest('POST', records, {})).body.id as string;
      const comment = (await colleague.rest('POST', 'comments/', { record, message: {} })).body.id as string;
      return admin.rest('POST', `comments/${comment}/resolve/`, { resolve: true });
    },
    told: ['comment'],
  },
  {
    what: 'put into a team, and made its owner later',
    async act() {
      const path = await teamsPath();
      const team = (await admin.send('POST', path, { name: 'Sailors', members: [id] })).id as string;
      await admin.send('PATCH', `${path}${team}/`, { members: [], owners: [id] });
    },
    told: ['add_to_team'],
  },
  {
    what: 'given an item of a checklist, which is completed later',
    act: () =>
      change(
        ...[false, true].map((completed) => ({
          checklist: { items: [{ id: 'a', assignee: id, completed }] },
        })),
      ),
    told: ['field_update', 'checklist_assignment'],
  },
  {
    what: 'mentioned in a checklist',
    act: () => change({ checklist: { items: [{ id: 'a', content: documents.themselves }] } }),
    told: ['checklist_mention'],
  },
  {
    what: 'mentioned in a document, themselves and then through their team',
    act: () => change({ richtextarea: documents.themselves }, { richtextarea: documents.team }),
    told: ['field_update', 'mention'],
  },
  {
    what: 'mentioned through their team in an item',
    act: () => change({ subitems: { items: [{}, { note: documents.team }] } }),
    told: ['subitems_mention'],
  },
  {
    what: 'mentioned through their team in a comment',
    act: async () =>
      admin.send('POST', 'comments/', { record: (await assign()).split('/')[3], message: documents.team }),
    told: ['comment', 'record_assignment'],
  },
  {
    what: 'the follower of a record that is changed twice, and deleted',
    act: async () =>
      admin.send('DELETE', await change({ title: 'Quay', priority: 'high' }, { title: 'Pier' })),
    told: ['mark_deleted', 'field_update', 'field_update'],
  },
])('who is $what is told $told', async ({ act, told }) => {
  const before = (await listed()).length;
  await act();
  const found = await listed();
  expect(found.slice(0, found.length - before).map(({ action }) => action)).toEqual(told);
});

test('nobody reads or deletes the notifications of others', async () => {
  await assign();
  const before = await listed();
  const ids = before.map((notification) => notification.id);
  for (const change of ['read', 'delete']) await admin.rest('POST', `notifications/bulk_${change}/`, ids);
  expect(await listed()).toEqual(before);
});

test('a comment that names somebody of another workspace does not reach them', async () => {
  const { slug } = (await colleague.register('accounts.Account/CreateAccount', { name: 'Own' })).body;
  const elsewhere = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test', slug);
  const other = (await elsewhere.get('current-member/')).id as string;
  const record = (await admin.rest('POST', records, {})).body.id as string;
  const content = [{ type: 'mention', attrs: { id: other } }];
  await admin.rest('POST', 'comments/', { record, message: { data: { type: 'doc', content } } });
  expect(await elsewhere.get('notifications/')).toEqual([]);
});
