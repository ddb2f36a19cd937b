/*
 * Checks, with fake timers and a stubbed adapter, that shouldResetPassword resolves to a skippable
 * answer when the service stays silent for SKIP_TIMEOUT.
 */
import { CanceledError } from 'axios';
import { afterEach, expect, test, vi } from 'vitest';
import { passwordApi } from './passwordApi';
import { PasswordService, SKIP_TIMEOUT } from './PasswordService';

afterEach(() => vi.useRealTimers());

test('a timeout of the password service does not lock anybody out of a workspace', async () => {
  vi.useFakeTimers();
  // This promise never resolves; only the abort signal settles it, with the CanceledError that
  // isCancel recognises.
  passwordApi.defaults.adapter = (config) =>
    new Promise((_resolve, reject) => {
      const signal = config.signal as AbortSignal;
      signal.addEventListener('abort', () => reject(new CanceledError(undefined, config)));
    });
  const answer = PasswordService.shouldResetPassword('northstar');
  await vi.advanceTimersByTimeAsync(SKIP_TIMEOUT);
  expect(await answer).toEqual({ can_skip_change_password: true });
});
