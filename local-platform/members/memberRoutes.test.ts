import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

const mails: string[] = [];
let platform: RunningPlatform;
let admin: TestMember;

beforeAll(async () => {
  platform = await startPlatform({ port: 0, onMail: ({ to }) => mails.push(to) });
  admin = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());

test('an address that is entered twice gets one e-mail and one member', async () => {
  const emails = ['new@example.com', ' NEW@example.com '];
  for (const sent of [emails, emails]) {
    await admin.rest('POST', 'invite/', { emails: sent, captcha_token: 'token' });
  }
  const members: { email: string[] }[] = await admin.get('members/bulk/');
  expect(members.filter(({ email }) => email.includes('new@example.com'))).toHaveLength(1);
  expect(mails).toEqual(['new@example.com']);
});

test.each<{ change: string; name: string; send: [method: string, body?: object] }>([
  { change: 'deactivated', name: 'emily.chen', send: ['PATCH', { status: { value: '2' } }] },
  { change: 'deleted', name: 'diego.fernandez', send: ['DELETE'] },
  { change: 'left without a status', name: 'hannah.weiss', send: ['PATCH', { status: null }] },
])('a member who is $change only loses this workspace', async ({ name, send: [method, body] }) => {
  const member = await TestMember.signedIn(platform, `${name}@kavroplenx.test`);
  const { id, application_id } = await member.get('current-member/');
  const { slug } = (await member.register('accounts.Account/CreateAccount', { name: 'Own' })).body;
  for (const one of [member, admin]) {
    await one.listen();
    one.tell('user-presence', '');
  }
  await admin.received();
  await member.received();
  member.pushes.length = 0;
  await admin.rest(method, `applications/${application_id}/records/${id}/`, body);
  admin.tell('user-presence', '');
  expect((await admin.received()).at(-1)?.online_members_ids).toHaveLength(1);
  expect(await member.received()).toEqual([]);
  expect((await member.rest('GET', 'solutions/')).status).toBe(403);
  expect(await member.get('accounts/')).toMatchObject([{ slug }]);
  expect((await admin.rest('GET', 'solutions/')).status).toBe(200);
});
