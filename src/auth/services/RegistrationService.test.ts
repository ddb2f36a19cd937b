import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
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

  await RegistrationService.social({ ...pair, authMethod: undefined });
  expect(sent.headers.get('Authorization')).toBeUndefined();
  expect(sent.headers.get('Refresh-Token')).toBe('refresh');
  expect(sent.data).toBe('{}');
});

const access = 'accessToken=A.b-c; Path=/; HttpOnly; Secure';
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

test.each([[undefined], [access], ['refreshToken=; Path=/, accessToken=A']])(
  'an answer that lacks a token fails the renewal: %s',
  async (cookies) => {
    answer.headers = { 'x-set-cookie': cookies };
    await expect(RegistrationService.refreshToken('client', pair)).rejects.toThrow('cookie');
  },
);

test.each([[{}], [{ ssoConfigs: null }], [undefined]])(
  'no workspace with single sign-on: %s',
  async (data) => {
    if (data) answer.data = data;
    else registrationApi.defaults.adapter = () => Promise.reject(new Error('Network Error'));
    expect(await RegistrationService.getSsoMatching('a@b.c')).toEqual([]);
  },
);
