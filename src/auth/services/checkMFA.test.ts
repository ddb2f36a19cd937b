/*
 * Tests how checkMFA finishes a sign-in: it stores the tokens and continues, opens the code
 * screen, or passes the error on. `complete` sets the service's answer, the `held` provider shows
 * which tokens remain, and the two mocks record whether the flow went on or navigated.
 */
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AccessTokenProviderImplementation as held } from '@/api/AccessTokenProviderImplementation';
import { navigationRef } from '@/navigation/navigationRef';
import { checkMFA } from './checkMFA';
import { registrationApi } from './registrationApi';

const tokens = { accessToken: 'new', refreshToken: 'new refresh' };
const goOn = vi.fn();
const navigate = vi.spyOn(navigationRef, 'navigate');
vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);

// Clears the recorded calls only; isReady keeps returning true.
beforeEach(() => vi.clearAllMocks());
afterEach(() => held.clearAll());

/** Completes the sign-in, or rejects with the response. */
function complete(refusal?: object) {
  registrationApi.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const response = {
      data: refusal ?? {},
      status: refusal ? 403 : 200,
      statusText: '',
      headers: {},
      config,
    };
    // A custom adapter has to reject by itself, since axios leaves the status check to the
    // adapter.
    if (refusal) throw new AxiosError('Refused', undefined, config, null, response);
    return response;
  };
}
const challenge = { meta: { challengeName: 'SOFTWARE_TOKEN_MFA' } };

test('a completed sign-in stores its tokens and continues', async () => {
  complete();
  // Left from an earlier session, this client must not stay attached to the new tokens, hence the
  // empty string expected below.
  await held.setCustomClientId('company of the former session');
  await checkMFA(tokens, goOn);
  expect([held.accessToken(), held.refreshToken()]).toEqual(['new', 'new refresh']);
  expect(held.customClientId()).toBe('');
  expect(goOn).toHaveBeenCalledOnce();
});

test.each([
  { what: 'a provider has left its tokens: they go until the code is entered', before: 'new', after: '' },
  { what: 'the session open before stays', before: 'old', after: 'old' },
])('asked for a code, $what', async ({ before, after }) => {
  complete(challenge);
  // With 'new' the stored pair equals the one passed to checkMFA and must be removed; with 'old'
  // it is 'old' and 'old refresh', another session, and must survive.
  await Promise.all([held.setAccessToken(before), held.setRefreshToken(`${before} refresh`)]);
  await checkMFA(tokens, goOn);
  // An empty `after` makes the second expected value empty too, instead of ' refresh'.
  expect([held.accessToken(), held.refreshToken()]).toEqual([after, after && `${after} refresh`]);
  expect(await held.rehydrateAccessToken()).toBe(after);
  // The code screen receives the tokens and the callback, so it can finish the sign-in once the
  // code is entered.
  expect(navigate.mock.calls[0]?.slice(0, 2)).toEqual(['checkMFA', { callback: goOn, ...tokens }]);
  expect(goOn).not.toHaveBeenCalled();
});

test('any other error reaches the caller', async () => {
  // Has the same shape as the code challenge but another name, so the name alone decides, and
  // nothing may be stored, called or opened.
  complete({ meta: { challengeName: 'OTHER' } });
  await expect(checkMFA(tokens, goOn)).rejects.toThrow('Refused');
  expect([held.accessToken(), goOn.mock.calls, navigate.mock.calls]).toEqual(['', [], []]);
});
