import { type AxiosAdapter, AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AccessTokenProviderImplementation as tokens } from '@/api/AccessTokenProviderImplementation';
import { api, quietly } from '@/api/api';
import { installRenewalStep } from '@/api/renewalStep';
import { installPasswordStep, installResponseStep } from '@/api/responseStep';
import { webSocketClient } from '@/live/webSocketClient';
import { openAlerts } from '@/platform/Alert.web';
import '@/stores/stores';
import { delay } from '@/utils/delay';
import { isAuthorized } from '../start/isAuthorized';
import { isOfSession } from './createLoginClient';
import { passwordApi } from './passwordApi';
import { PasswordService } from './PasswordService';
import { registrationApi } from './registrationApi';
import { renewSession } from './renewSession';

vi.spyOn(webSocketClient, 'initWebSockets').mockResolvedValue();
const goToSignIn = vi.fn();
const renew = vi.fn<AxiosAdapter>();
const sent: InternalAxiosRequestConfig[] = [];

function answer(config: InternalAxiosRequestConfig, status: number, headers = {}) {
  const response = { status, data: config.data as unknown, statusText: '', headers, config };
  if (status < 400) return response;
  throw new AxiosError(`Status ${status}`, undefined, config, {}, response);
}

/** The platform accepts only this access token. */
let accepted = 'token-2';
const checkToken: AxiosAdapter = async (config) => {
  sent.push(config);
  await delay(1);
  return answer(config, config.headers.get('Authorization') === `Bearer ${accepted}` ? 200 : 401);
};
api.defaults.adapter = checkToken;
passwordApi.defaults.adapter = checkToken;
registrationApi.defaults.adapter = (config) => renew(config);

const renewed: AxiosAdapter = async (config) => {
  await delay(5);
  return answer(config, 200, {
    'x-set-cookie': 'accessToken=token-2; Path=/, refreshToken=refresh-2; Path=/',
  });
};

let count = 0;
let removeSteps: (() => void)[] = [];

beforeEach(async () => {
  await Promise.all([
    tokens.setAccessToken(`former-${(count += 1)}`),
    tokens.setRefreshToken('refresh-1'),
    tokens.setIdentityPlatform('cognito'),
  ]);
  accepted = 'token-2';
  sent.length = 0;
  openAlerts.items.forEach(openAlerts.close);
  vi.clearAllMocks();
  renew.mockImplementation(renewed);
  const options = { isRetrying: false, goToSignIn, goToWorkspaceList() {}, signOut() {} };
  removeSteps = [
    installRenewalStep(renewSession),
    installRenewalStep(renewSession, passwordApi, isOfSession),
    installResponseStep({ ...options, onReconnect: () => () => {} }),
    installPasswordStep(passwordApi, isOfSession, goToSignIn),
  ];
});
afterEach(() => removeSteps.forEach((remove) => remove()));

test('requests with an expired token share one renewal, and are sent again as they were', async () => {
  await tokens.setCustomClientId('company');
  const answers = await Promise.all([
    api.get('a/'),
    api.post('b/', { name: 'Ann' }),
    api.patch('c/', 'text', { headers: { 'Content-Type': 'text/plain', 'account-id': 'studio' } }),
  ]);
  expect(answers.map(({ data }) => data as unknown)).toEqual([undefined, { name: 'Ann' }, 'text']);
  expect(sent.at(-1)!.headers.get('account-id')).toBe('studio');
  expect([sent.length, renew.mock.calls.length, tokens.refreshToken()]).toEqual([6, 1, 'refresh-2']);
  expect(tokens.customClientId()).toBe('company');
  expect([goToSignIn.mock.calls, openAlerts.items]).toEqual([[], []]);
});

test('a new password is saved, however long its page was open', async () => {
  await PasswordService.changePassword('Demo-1234');
  expect([sent.length, tokens.accessToken()]).toEqual([2, 'token-2']);
});

test('a request that is refused after the renewal needs no other one', async () => {
  const late = api.get('a/');
  await isAuthorized();
  expect([(await late).status, renew.mock.calls.length]).toEqual([200, 1]);
});

test.each([
  { outcome: 'refused', status: 401, signIns: 1, alerts: [] },
  { outcome: 'without an answer', status: 0, signIns: 0, alerts: ['No Internet Connection'] },
  { outcome: 'failing', status: 503, signIns: 0, alerts: ['Server Error'] },
])('a renewal $outcome', async ({ status, signIns, alerts }) => {
  renew.mockImplementation(async (config) => {
    if (status === 0) throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    return answer(config, status);
  });
  const failures = await Promise.allSettled([api.get('a/'), api.get('b/'), api.get('c/', quietly)]);
  expect(failures.map((result) => result.status)).toEqual(['rejected', 'rejected', 'rejected']);
  expect(goToSignIn).toHaveBeenCalledTimes(signIns);
  expect(openAlerts.items.map(({ title }) => title)).toEqual(alerts);

  renew.mockImplementation(renewed);
  // Whose session goes on does not notice.
  expect(
    await api.get('a/').then(
      () => 'loaded',
      () => 'refused',
    ),
  ).toBe(signIns ? 'refused' : 'loaded');
});

test.each([
  { request: 'any request', send: () => api.get('a/') },
  { request: 'a new password', send: () => PasswordService.changePassword('Demo-1234') },
])('a new token that is refused too leads to sign-in: $request', async ({ send }) => {
  accepted = 'none';
  await expect(send()).rejects.toThrow('401');
  expect([sent.length, goToSignIn.mock.calls.length, openAlerts.items]).toEqual([2, 1, []]);
});

test.each([
  { who: 'nobody', next: '' },
  { who: 'another member', next: 'token-of-ben' },
])('after signing out during a renewal, $who is signed in', async ({ next }) => {
  renew.mockImplementation(async (config) => {
    tokens.clearAll();
    await Promise.all([tokens.setAccessToken(next), tokens.setRefreshToken(next)]);
    return renewed(config);
  });
  await expect(api.get('a/')).rejects.toThrow('401');
  expect([tokens.accessToken(), sent.length]).toEqual([next, 1]);
  expect([goToSignIn.mock.calls, openAlerts.items]).toEqual([[], []]);
});
