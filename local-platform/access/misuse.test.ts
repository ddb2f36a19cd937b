import { once } from 'node:events';
import { createServer, request, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
/** Sees what all members see, and administers a workspace of their own. */
let guest: TestMember;
/** A table in the guest's own workspace. */
let ownTable = '';

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  guest = await TestMember.signedIn(platform, 'nora.whitfield@kavroplenx.test');
  guest.workspace = (await guest.register('accounts.Account/CreateAccount', { name: 'Own' })).body.slug;
  const { applications } = (await guest.rest('POST', 'solutions/', {})).body;
  ownTable = `applications/${applications[0].id}/`;
});
afterAll(() => platform.close());

test.each(['id', 'application_id', 'ranking', 'toString', '__proto__'])(
  'no field replaces what a record has under "%s"',
  async (slug) => {
    const field = { slug, label: 'Mine', field_type: 'textfield', params: {} };
    expect((await guest.rest('POST', `${ownTable}add_field_at/`, { field })).status).toBe(400);
  },
);

test('a private view stays where it is, whatever its owner sends', async () => {
  const admin = await TestMember.signedIn(platform);
  const solutions: { id: string; name: string }[] = await admin.get('solutions/');
  const [open, secret] = solutions.map(({ id }) => id);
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
  const sent = request(url, { path, headers });
  sent.end();
  const [answer] = (await once(sent, 'response')) as [IncomingMessage];
  return { status: answer.statusCode, headers: answer.headers, text: (await answer.toArray()).join('') };
}

test('other web pages can neither ask the platform nor listen to it, by whatever name they reach it', async () => {
  const path = '/api/v1/users/check_auth/';
  const statusFor = async (headers: { [name: string]: string }) =>
    (await ask(platform.url, path, headers)).status;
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
  await expect(ask(platform.url, '/socket', listen)).rejects.toThrow('socket hang up');
  // Embedded pages have no origin either, and need the app's fonts.
  expect((await ask(platform.url, '/', { origin: 'null' })).headers['access-control-allow-origin']).toBe('*');
});

test('the development server cannot be used to reach others', async () => {
  const servers = ['page', 'secret'].map((name) => createServer((_, answer) => answer.end(name)).listen(0));
  const [page, secret] = servers.map(
    (server) => `http://localhost:${(server.address() as AddressInfo).port}`,
  );
  const developed = await startPlatform({ port: 0, pageServerUrl: page });
  expect((await ask(developed.url, `${secret}/admin`)).text).toBe('page');
  await developed.close();
  for (const server of servers) server.close();
});

test('no message ends the process, and no text makes others wait', async () => {
  await guest.listen();
  const endless = { payload: { action: 'init_account', action_data: { account_id: { toString: 1 } } } };
  for (const message of ['null', '{', JSON.stringify(endless)]) guest.sendFrame(message);
  expect(await guest.received()).toEqual([]);

  const started = performance.now();
  const email = '@'.repeat(100_000);
  const answer = await guest.register('signup.Signup/StartSignup', { email, captcha_token: 'token' });
  expect(answer.status).toBe(400);
  expect(performance.now() - started).toBeLessThan(1000);
});

test('a new password ends all other sessions, and two sessions make no pair', async () => {
  const [one, other, colleague] = await Promise.all(
    ['emily.chen', 'emily.chen', 'diego.fernandez'].map((name) =>
      TestMember.signedIn(platform, `${name}@kavroplenx.test`),
    ),
  );
  const mixed = new TestMember(platform);
  mixed.tokens = { access: one!.tokens.access, refresh: colleague!.tokens.refresh };
  expect((await mixed.register('login.Login/RefreshToken', {}, true)).status).toBe(401);

  await one!.register('login.Login/ResetPassword', { password: 'Changed-1234' });
  const renew = async (member: TestMember | undefined) =>
    (await member!.register('login.Login/RefreshToken', {}, true)).status;
  expect([await renew(one), await renew(other), await renew(colleague)]).toEqual([200, 401, 200]);
});
