/*
 * Tests RegistrationService through the real registrationApi client, with only its adapter
 * replaced. Each request lands in `sent` and is answered from `answer`, which a test changes
 * before its call. The tests cover the token headers, the tokens read from cookies and the lookup
 * of single sign-on workspaces.
 */
import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { registrationApi } from './registrationApi';
import { RegistrationService } from './RegistrationService';

let sent: InternalAxiosRequestConfig;
let answer: Partial<AxiosResponse>;

beforeEach(() => {
  answer = { data: {}, headers: {} };
  registrationApi.defaults.adapter = async (config) => {
    sent = config;
    // `answer` is spread last and read at request time, so a test can override any default, even
    // the status.
    return { status: 200, statusText: '', config, ...answer } as AxiosResponse;
  };
});
afterEach(() => AccessTokenProviderImplementation.clearAll());

const pair = { accessToken: 'access', refreshToken: 'refresh' };

test('a request has the stored token, unless it has the tokens of a sign-in in progress', async () => {
  await RegistrationService.accountName();
  expect(sent.headers.get('Authorization')).toBeUndefined();

  await AccessTokenProviderImplementation.setAccessToken('held');
  await RegistrationService.accountName();
  expect(sent.headers.get('Authorization')).toBe('Bearer held');

  // The held token is still stored here, so its absence shows that the sign-in's own tokens take
  // precedence. An undefined authMethod leaves the body as '{}'.
  await RegistrationService.social({ ...pair, authMethod: undefined });
  expect(sent.headers.get('Authorization')).toBeUndefined();
  expect(sent.headers.get('Refresh-Token')).toBe('refresh');
  expect(sent.data).toBe('{}');
});

const access = 'accessToken=A.b-c; Path=/; HttpOnly; Secure';
/**
 * The value ends in '=' characters, so parsing must not stop at the second '=': 'R==' has to come
 * back whole.
 */
const refresh = 'refreshToken=R==; Path=/; HttpOnly';

test.each([
  ['one text', `${access}, ${refresh}`],
  ['several', [access, refresh]],
  ['the other order', `${refresh}, ${access}`],
])('renewed tokens are read from cookies in %s', async (_name, cookies) => {
  answer.headers = { 'x-set-cookie': cookies };
  expect(await RegistrationService.refreshToken('client', pair)).toEqual({
    accessToken: 'A.b-c',
    refreshToken: 'R==',
  });
});

// The cases are no cookie header, an access token alone, and a refresh token that is present but
// empty, which counts as lacking.
test.each([[undefined], [access], ['refreshToken=; Path=/, accessToken=A']])(
  'an answer that lacks a token fails the renewal: %s',
  async (cookies) => {
    answer.headers = { 'x-set-cookie': cookies };
    await expect(RegistrationService.refreshToken('client', pair)).rejects.toThrow('cookie');
  },
);

test('no workspace with single sign-on, unless that could not be found out', async () => {
  const find = () => RegistrationService.getSsoMatching('a@b.c');
  for (const data of [{}, { ssoConfigs: null }]) {
    answer.data = data;
    expect(await find()).toEqual([]);
  }
  // Without a status the error has no response, as when the service can't be reached.
  const failWith = (status?: number) => {
    const response = status ? ({ status } as AxiosResponse) : undefined;
    const error = new AxiosError('Failed', undefined, undefined, undefined, response);
    registrationApi.defaults.adapter = () => Promise.reject(error);
  };
  failWith(404);
  expect(await find()).toEqual([]);
  // An empty list here would pass off an outage as "no single sign-on", so these failures must
  // reach the caller.
  for (const status of [undefined, 503]) {
    failWith(status);
    await expect(find()).rejects.toThrow('Failed');
  }
});
