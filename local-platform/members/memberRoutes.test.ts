import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Mail } from '../server/Platform.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

const mails: Mail[] = [];
let platform: RunningPlatform;
let admin: TestMember;

beforeAll(async () => {
  platform = await startPlatform({ port: 0, onMail: (mail) => mails.push(mail) });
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
  expect(mails).toEqual([expect.objectContaining({ to: 'new@example.com' })]);
});

test('colleagues hear at once of an availability, wherever it is set', async () => {
  const { id, application_id } = await admin.get('current-member/');
  await admin.listen(`application-${application_id}-record`);
  for (const [path, status] of [
    [`members/${id}/`, 'Away'],
    ['users/me/', 'Back'],
  ]) {
    const availability_status = { status };
    await admin.send('PATCH', path!, { availability_status });
    const [push] = (await admin.received()).slice(-1);
    expect(push!.action_data).toMatchObject({ update: { id, availability_status } });
  }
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

test.each<{ change: string; send: [method: string, body?: object] }>([
  { change: 'deleted', send: ['PATCH', { status: { value: '3' } }] },
  { change: 'moved to the trash', send: ['DELETE'] },
  { change: 'given another role', send: ['PATCH', { role: '3' }] },
])('the only administrator is not $change while others work there', async ({ send: [method, body] }) => {
  const { slug } = (await admin.register('accounts.Account/CreateAccount', { name: 'Own' })).body;
  const owner = await TestMember.signedIn(platform, undefined, slug);
  const { id, application_id } = await owner.get('current-member/');
  const change = async () =>
    (await owner.rest(method, `applications/${application_id}/records/${id}/`, body)).status;
  const email = 'priya.raman@kavroplenx.test';
  await owner.send('POST', 'invite/', { emails: [email], role: '3', captcha_token: 'token' });
  const token = mails.at(-1)!.text.split('/').at(-1);
  await owner.register('login.Invite/AcceptInvitePassword', { token, password: 'Demo-1234' });
  expect(await change()).toBe(400);
  const members: { id: string; email: string[] }[] = await owner.get('members/bulk/');
  const colleague = members.find((member) => member.email.includes(email))!;
  await owner.send('PATCH', `applications/${application_id}/records/${colleague.id}/`, { role: '1' });
  expect(await change()).toBe(200);
});
