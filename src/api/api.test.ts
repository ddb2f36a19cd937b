/*
 * Tests the shared api client together with its response step, against a mocked adapter instead of
 * a network. Each test queues responses with answer, sends requests, and then looks at what was
 * sent, which alerts are open and which reports were kept. Those lists are shared by all tests, as
 * are the stored token and account id, so beforeEach resets them and installs a fresh response
 * step. Later tests cover the helpers around the client: address masking, token storage, path and
 * query building, and the repair of invalid workspaces.
 */
import { AxiosError, type AxiosAdapter, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openAlerts } from '@/platform/Alert.web';
import { configCat } from '@/platform/configCat';
import { keptReports } from '@/platform/errorReports.web';
import { keyValueStore } from '@/platform/keyValueStore';
import { maskAddress } from '@/platform/maskAddress';
import { secureStore } from '@/platform/secureStore';
import { settings } from '@/platform/settings';
import { delay } from '@/utils/delay';
import {
  AccessTokenProviderImplementation as tokens,
  IdentityPlatform,
  StorageKeys,
} from './AccessTokenProviderImplementation';
import { accountRepairs } from './AccountService';
import { api, quietly } from './api';
import { path } from './path';
import { buildFilterFields, query } from './query';
import { recover, sendDeletion } from './recoveries';
import { installResponseStep } from './responseStep';
import { createSendOnce } from './sendOnce';

/**
 * A bare number stands for a response with that status and an empty body.
 */
type Answer = number | { status: number; data: unknown };

/**
 * Every request that reaches the adapter, retries included, in order of sending.
 */
const sent: InternalAxiosRequestConfig[] = [];
const goToSignIn = vi.fn();
const goToWorkspaceList = vi.fn();
const signOut = vi.fn();
/**
 * Does nothing at first, so that the first install can call it like any later one.
 */
let removeStep = () => {};
/**
 * Holds the listener that the response step registers; calling it plays the return of the network.
 */
let reconnect = () => {};

/** Mocks the responses in order; 0 is a network error. The last one repeats. */
function answer(...answers: Answer[]) {
  const adapter: AxiosAdapter = async (config) => {
    sent.push(config);
    // Answers are used up until one is left, which then repeats: answer(503, 503, 200) fails twice
    // and succeeds from the third request on.
    const next = answers.length > 1 ? answers.shift()! : answers[0]!;
    const { status, data } = typeof next === 'number' ? { status: next, data: '' } : next;
    if (status === 0) throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    // A body that starts with '<' is labelled as HTML, which is how a web page with status 200 can
    // be told from a real answer.
    const headers = { 'content-type': String(data).startsWith('<') ? 'text/html; charset=utf-8' : undefined };
    const response = { status, data, statusText: '', headers, config };
    // Axios leaves the check of the status to its adapter, so the mock has to reject statuses from
    // 400 itself.
    if (status < 400) return response;
    throw new AxiosError(`Status ${status}`, undefined, config, {}, response);
  };
  api.defaults.adapter = adapter;
}

function install(isRetrying = false) {
  // The previous step has to go first, otherwise two steps would handle the same response and
  // could, for example, go to sign-in twice.
  removeStep();
  removeStep = installResponseStep({
    isRetrying,
    goToSignIn,
    goToWorkspaceList,
    signOut,
    onReconnect(listener) {
      reconnect = listener;
      return () => {};
    },
  });
}

const titles = () => openAlerts.items.map(({ title }) => title);

beforeEach(async () => {
  // The arrays are emptied in place because other code holds references to the same ones.
  sent.length = 0;
  keptReports.length = 0;
  openAlerts.items.forEach(openAlerts.close);
  vi.clearAllMocks();
  await tokens.setAccessToken('token-1');
  await keyValueStore.setItem('accountId', 'ws1');
  await keyValueStore.removeItem('template-account');
  install();
});

afterEach(() => {
  // Done here and not at the end of each test, so that a test that fails halfway does not leave
  // fake timers to the next one.
  vi.useRealTimers();
});

// The token and the account id go to the API and the push service only. An address that merely
// begins with the API's origin, or a relative one that climbs out of the API's base path, gets
// neither.
test.each([
  { url: 'users/me/', authorization: 'Bearer token-1', account: 'ws1' },
  { url: '/tags/?solution=1', authorization: 'Bearer token-1', account: 'ws1' },
  {
    url: `${settings.MOBILE_PUSH_NOTIFICATIONS_URL}register`,
    authorization: 'Bearer token-1',
    account: 'ws1',
  },
  { url: settings.MEDIA_START, authorization: undefined, account: undefined },
  {
    url: `${new URL(settings.baseURL).origin}.evil.test/api/v1/`,
    authorization: undefined,
    account: undefined,
  },
  { url: '../../files/x', authorization: undefined, account: undefined },
])('requests to $url have the token $authorization', async ({ url, authorization, account }) => {
  answer(200);
  await api.get(url);
  expect(sent[0]!.headers.get('Authorization') ?? undefined).toBe(authorization);
  expect(sent[0]!.headers.get('account-id') ?? undefined).toBe(account);
});

test('a previewed template names its workspace, unless the caller names one', async () => {
  answer(200);
  await keyValueStore.setItem('template-account', 'template');
  await api.get('a/');
  await api.get('b/', { headers: { 'account-id': 'mine' } });
  // The first request takes the id of the previewed template although ws1 is stored too; the
  // second keeps the header its caller set.
  expect(sent.map(({ headers }) => headers.get('account-id'))).toEqual(['template', 'mine']);
});

test.each<{ answers: Answer; title: string; message?: string }>([
  { answers: 500, title: 'Server Error' },
  { answers: 0, title: 'No Internet Connection' },
  { answers: { status: 400, data: { detail: 'Too short' } }, title: 'Bad Request', message: 'Too short' },
  {
    answers: { status: 400, data: { old_password: ['invalidPassword'] } },
    title: 'Bad Request',
    message: 'Password is invalid',
  },
  { answers: 404, title: 'Not Found', message: 'Status 404' },
  {
    answers: { status: 403, data: { error: 'file is too big' } },
    title: 'Forbidden',
    message: 'File is too big. Max size is 12 MB',
  },
  { answers: { status: 403, data: 'ip_restriction' }, title: 'Unauthorised IP Address' },
  { answers: { status: 200, data: '<!doctype html>' }, title: 'Error' },
])('$answers gives the alert "$title"', async ({ answers, title, message }) => {
  answer(answers);
  // Two requests fail in the same way at once. The member sees one alert, but both failures are
  // reported.
  await Promise.allSettled([api.get('a/'), api.get('b/')]);
  expect(titles()).toEqual([title]);
  if (message) expect(openAlerts.items[0]!.message).toBe(message);
  expect(keptReports).toHaveLength(2);
});

test('the alert about the network closes with the outage, unless something could not be saved', async () => {
  answer(0);
  // The POST is marked as a load, so nothing of the member's is lost and the alert may close when
  // the network returns.
  await Promise.allSettled([api.get('a/'), api.post('list/', {}, { isLoad: true })]);
  expect(titles()).toEqual(['No Internet Connection']);
  reconnect();
  expect(titles()).toEqual([]);

  // This time a PATCH fails as well. Its change was not saved, so the alert has to outlive the
  // outage.
  await Promise.allSettled([api.get('a/'), api.patch('a/', {})]);
  await delay(0);
  reconnect();
  expect(titles()).toEqual(['No Internet Connection']);
});

test.each([
  { found: 'done', expected: [] },
  { found: undefined, expected: ['No Internet Connection'] },
])('after a lost answer, what the platform has done ($found) decides on the alert', async (outcome) => {
  vi.useFakeTimers();
  answer(0);
  const request = {
    send: async () => (await api.post('a/')).status,
    // The check takes 1000 ms. At 900 ms no alert may show, as the outcome is still open; at 1100
    // ms it is known, and only an undefined result leads to the alert.
    findDone: () => delay(1000).then(() => outcome.found as never),
  };
  // The rejection is expected in one of the cases and is caught here so that it does not count as
  // unhandled.
  void createSendOnce<object, number>()(request, {}).catch(() => {});
  await vi.advanceTimersByTimeAsync(900);
  expect(titles()).toEqual([]);
  await vi.advanceTimersByTimeAsync(200);
  expect(titles()).toEqual(outcome.expected);
});

// A 404 means that the thing is gone, which is what a deletion wants, whoever did it. With answers
// 0 and 404 the first request may have arrived and only its answer was lost. If the second attempt
// fails too, the alert is about the first failure: 0 and 403 give the network alert, not
// 'Forbidden'.
test.each([
  { what: 'was carried out', answers: [0, 404], isDone: true },
  { what: 'did not arrive', answers: [0, 200], isDone: true },
  { what: 'had failed at the platform', answers: [502, 404], isDone: true },
  { what: 'somebody else had done', answers: [404], isDone: true },
  { what: 'is refused', answers: [403], isDone: false, alert: 'Forbidden' },
  { what: 'is refused the second time', answers: [0, 403], isDone: false, alert: 'No Internet Connection' },
  { what: 'cannot be sent', answers: [0, 0], isDone: false, alert: 'No Internet Connection' },
])('a deletion that $what tells the member what is true', async ({ answers, isDone, alert }) => {
  answer(...answers);
  const deletion = sendDeletion((option) => api.delete('a/', option)).then(
    () => true,
    () => false,
  );
  expect(await deletion).toBe(isDone);
  // An empty list of alerts would satisfy waitFor at once, so a late, unwanted alert gets some
  // time to appear first.
  await delay(10);
  await vi.waitFor(() => expect(titles()).toEqual(alert ? [alert] : []));
  // The last answer repeats, so a surplus request would go unnoticed without this count.
  expect(sent).toHaveLength(answers.length);
});

test('a check that gets no answer neither hides the failure nor keeps the member waiting', async () => {
  answer(0);
  vi.useFakeTimers();
  // The check never settles, so only a time limit inside recover can end the wait; the save has to
  // have failed within 5000 ms.
  const save = api.patch('a/', {}).catch((error: unknown) => recover(error, () => new Promise(() => {})));
  // The handlers are attached before the clock moves, so that the rejection finds them in place.
  const outcome = save.then(
    () => 'saved',
    () => 'failed',
  );
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(await outcome).toBe('failed');
  expect(titles()).toEqual(['No Internet Connection']);
});

test('a refused save names the fields and what is wrong with them', async () => {
  answer({ status: 400, data: { mail: ['It is taken.', 'It is too long.'], other: ['Unknown field.'] } });
  // Only mail has a label. Its two messages are joined behind the label, while the field without
  // one is left out of the alert.
  const getFieldLabel = (slug: string) => (slug === 'mail' ? 'E-mail' : undefined);
  await Promise.allSettled([api.patch('a/', { mail: 'x' }, { getFieldLabel })]);
  expect(openAlerts.items[0]!.message).toBe('E-mail: It is taken. It is too long.');
});

test('a 401 leads to sign-in, but not for a member who has signed in again since', async () => {
  answer(401);
  // Deliberately not awaited: the new token is stored while this request is still under way, so
  // its 401 says nothing about token-2.
  const late = api.get('a/');
  await tokens.setAccessToken('token-2');
  await expect(late).rejects.toThrow();
  expect(tokens.accessToken()).toBe('token-2');
  expect(goToSignIn).not.toHaveBeenCalled();

  // Now the refused token is the current one, so it is cleared and the member is sent to sign-in,
  // without an alert on top.
  await expect(api.get('a/')).rejects.toThrow();
  expect(tokens.accessToken()).toBe('');
  expect(goToSignIn).toHaveBeenCalledOnce();
  expect(titles()).toEqual([]);
});

test('a 401 of a request without alerts leads to sign-in too, if it was sent with a session', async () => {
  answer(401);
  await expect(api.get('a/', quietly)).rejects.toThrow();
  await expect(api.get('a/', quietly)).rejects.toThrow(); // signed out by now
  await expect(api.get('https://push.test/register', quietly)).rejects.toThrow();
  // Of three 401 answers only the first counts: the second request had no token any more, and the
  // third went to a foreign host, which gets none.
  expect(goToSignIn).toHaveBeenCalledOnce();
});

// The names of the parameters stay readable and only their values are replaced, both in a path
// segment and in a query. Harmless parameters such as path=a are kept.
test.each([
  [
    'https://cdn.test/K/resize=w:50/security=policy:P,signature:S/H',
    'https://cdn.test/K/resize=w:50/security=***/H',
  ],
  ['store?key=K&policy=P&signature=S&path=a', 'store?key=***&policy=***&signature=***&path=a'],
])('the URL %s is reported as %s', (address, reported) => {
  expect(maskAddress(address)).toBe(reported);
});

test('error reports contain no credentials, in neither body nor URL', async () => {
  answer({ status: 400, data: { errors: [{ new_password: 'hunter2' }] } });
  // The same secret stands in the body, in a nested object under a differently cased key, in the
  // URL and in the response, so one search of the report covers every place.
  const form = { old_password: 'hunter2', nested: { CaptchaToken: 'hunter2' }, name: 'Ann' };
  await expect(api.post('auth/?policy=hunter2&x=1', form, { isSuppressErrorAlert: true })).rejects.toThrow();
  // The report is kept some time after the request has rejected, so the test waits for it.
  await vi.waitFor(() => expect(keptReports).toHaveLength(1));
  expect(JSON.stringify(keptReports[0]!.extras)).not.toContain('hunter2');
  expect(keptReports[0]!.extras).toMatchObject({ status: 400, accountId: 'ws1', isTemplate: false });
  // The harmless name is still there, which shows that single values are masked and not the whole
  // body dropped.
  expect(keptReports[0]!.extras.requestBody).toContain('Ann');
  expect(titles()).toEqual([]);
});

test('failed GET requests are retried, but not writes and aborted requests', async () => {
  install(true);
  vi.useFakeTimers();
  // The two failures are retried within the 3000 ms below and never reach the member as an alert.
  answer(503, 503, 200);
  const read = api.get('a/');
  await vi.advanceTimersByTimeAsync(3000);
  expect((await read).status).toBe(200);
  expect(titles()).toEqual([]);

  answer(503);
  const leaving = new AbortController();
  // The expectation is attached before the abort, so the rejection is handled when it comes. The
  // ten seconds after the abort would bring out a retry that went on regardless.
  const left = expect(api.get('a/', { signal: leaving.signal })).rejects.toMatchObject({
    code: 'ERR_CANCELED',
  });
  await vi.advanceTimersByTimeAsync(500);
  leaving.abort();
  await vi.advanceTimersByTimeAsync(10_000);
  await left;
  expect(titles()).toEqual([]);

  // The clock stands still here, so a POST that waited for a retry would never settle; the
  // rejection shows that it is not repeated.
  await expect(api.post('a/', {})).rejects.toMatchObject({ response: { status: 503 } });
  await vi.advanceTimersByTimeAsync(0);
  expect(titles()).toEqual(['Server Error']);
});

test('an HTML page in response to a retry is a failure too', async () => {
  install(true);
  vi.useFakeTimers();
  const page = { status: 200, data: '<!doctype html>' };
  // The two pages have status 200 but count as failures like the 503. The empty body at the end
  // belongs to the fourth answer, so neither page was passed on as data.
  answer(503, page, page, 200);
  const read = api.get('a/');
  await vi.advanceTimersByTimeAsync(10_000);
  expect((await read).data).toBe('');
});

test('a sign-in right after a sign-out keeps the new token, however slow the delete is', async () => {
  // Taken before the spy is set, so that the slowed-down delete still removes the real entry.
  const remove = secureStore.removeItem;
  vi.spyOn(secureStore, 'removeItem').mockImplementationOnce(async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await remove(key);
  });
  tokens.clearAll();
  // The values in memory are cleared at once, without waiting for the delete in the store.
  expect([tokens.accessToken(), tokens.identityPlatform()]).toEqual(['', IdentityPlatform.Auth0]);
  // The delete is still pending for 20 ms at this point. Saving has to come after it, or the late
  // delete would remove token-3.
  await tokens.setAccessToken('token-3');
  expect(await secureStore.getItem(StorageKeys.ACCESS_TOKEN)).toBe('token-3');
});

// Some of these only turn into a dot segment or an empty one when a URL is parsed: '%2e%2E' is
// read as '..', and tabs and line breaks are removed, which makes '..' of '.\t.' as well.
test.each(['..', '.', '%2e%2E', '', 'a/b', 'a?b', 'a#b', 'a\\b', 'a%2Fb', '.\t.', '\n', 'a b', 'a\0'])(
  'the id %j is refused',
  (id) => {
    expect(() => path`records/${id}/`).toThrow();
  },
);

test('paths and queries', () => {
  expect(path`records/${'5f0a-b_1'}/`).toBe('records/5f0a-b_1/');
  // A list repeats its key, 0 is sent and undefined is left out. The address already has a
  // question mark, so the new parameters follow with '&'.
  expect(query('a/?x=1', { fields: ['id', 'a b'], limit: 0, offset: undefined })).toBe(
    'a/?x=1&fields=id&fields=a%20b&limit=0',
  );
  // No argument gives an empty string, but an empty list still gives the bare prefix.
  expect([buildFilterFields(), buildFilterFields([]), buildFilterFields(['id', 'name'], '&')]).toEqual([
    '',
    '?',
    '&fields=id&fields=name',
  ]);
});

test.each([
  { flag: '{"account": true}', reports: 1 },
  { flag: '{"account": false}', reports: 0 },
  { flag: 'null', reports: 0 },
])('invalid workspaces are left out, and reported with the flag $flag', ({ flag, reports }) => {
  configCat.setValue('capture_data_validation_errors', flag);
  const valid = { slug: 'a', name: 'A', owner: 1, settings: { websocket_url: 'wss://a.test' }, extra: true };
  const odd = { slug: 'b', name: 'B', owner: 'Ann', imageURL: null, settings: { websocket_url: null } };
  // Keys with invalid values are left out, so the second workspace survives without owner and
  // imageURL. The third has no slug and is dropped as a whole, while the unknown key extra of the
  // first is kept.
  expect(accountRepairs.list([valid, odd, { name: 'C' }])).toEqual([
    valid,
    { slug: 'b', name: 'B', settings: {} },
  ]);
  // Several faults in one list make a single report, and only if the flag's JSON sets account to
  // true; the flag 'null' reports nothing.
  expect(keptReports).toHaveLength(reports);
  if (reports)
    expect(keptReports[0]).toMatchObject({ level: 'info', tags: { dataValidationScope: 'account' } });
});
