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

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
  colleague = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test');
  const { applications } = (await admin.rest('POST', 'solutions/', {})).body;
  records = `applications/${applications[0].id}/records/`;
  const own = await colleague.get('current-member/');
  id = own.id;
  members = `applications/${own.application_id}/records/`;
});
afterAll(() => platform.close());

const listed = (): Promise<Notification[]> => colleague.get('notifications/');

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
