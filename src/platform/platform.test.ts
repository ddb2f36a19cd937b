import { AxiosError } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { createCachedStore } from './cachedStore';
import { captureDataValidationErrorsDefaultValues, configCat } from './configCat';
import { ErrorReportingService } from './ErrorReportingService';
import { keptReports, reportedUser } from './errorReports.web';
import { isFromPage } from './isFromPage';
import { keepEntries } from './keepEntries';
import { share } from './share';
import { toasts } from './toasts';

beforeEach(() => {
  keptReports.length = 0;
});

test('on a full device, an entry can be changed and removed until the app is closed', async () => {
  const refuse = () => Promise.reject(new Error('disk full'));
  const entries = keepEntries({ getItem: async () => 'stored', setItem: refuse, removeItem: refuse });
  await entries.setItem('accountId', 'studio');
  expect(await entries.getItem('accountId')).toBe('studio');
  await entries.removeItem('accountId');
  expect(await entries.getItem('accountId')).toBeNull();
  expect(await entries.getItem('another')).toBe('stored');
});

test('a failed request is reported once, by the response interceptor', async () => {
  await ErrorReportingService.captureException(new AxiosError('Network Error'));
  expect(keptReports).toHaveLength(0);
  await ErrorReportingService.captureException(new AxiosError('Network Error'), {}, { errorType: 'request' });
  await ErrorReportingService.captureException(new Error('Something else'));
  expect(keptReports).toHaveLength(2);
});

test('reports name the member of the workspace until sign-out', async () => {
  const ann = { email: 'ann@example.test', slug: 'ann', firstName: 'Ann' };
  await ErrorReportingService.setUser(ann);
  expect(reportedUser.user).toBeNull();
  await ErrorReportingService.setUser(ann, 'ws1');
  expect(reportedUser).toMatchObject({ user: { id: 'ann', username: 'Ann' }, workspaceId: 'ws1' });
  await ErrorReportingService.setUser();
  expect(reportedUser).toEqual({ user: null, workspaceId: undefined });
});

test.each([
  { key: 'run_retry', value: true, isRunRetry: true },
  { key: 'run_retry', value: 'true', isRunRetry: false },
  { key: 'another_flag', value: true, isRunRetry: false },
])('the flag $key evaluated as $value', ({ key, value, isRunRetry }) => {
  configCat.setIsRunRetry(false);
  configCat.setValue(key, value);
  expect(configCat.isRunRetry).toBe(isRunRetry);
});

test('a flag with invalid JSON turns every scope off and is reported', () => {
  configCat.setValue('capture_data_validation_errors', '{"member": true}');
  expect(configCat.captureDataValidationErrors.member).toBe(true);
  configCat.setValue('capture_data_validation_errors', 'member');
  expect(configCat.captureDataValidationErrors).toBe(captureDataValidationErrorsDefaultValues);
  expect(keptReports).toHaveLength(1);
});

test.each([
  { sender: 'https://pages.test', isTaken: true },
  { sender: 'https://Pages.test/editor/?a=1', isTaken: true },
  { sender: 'https://pages.test.evil.test', isTaken: false },
  { sender: 'http://pages.test', isTaken: false },
  { sender: 'null', isTaken: false },
  { sender: 'about:blank', page: { html: '' }, isTaken: true },
  { sender: 'null', page: { html: '' }, isTaken: true },
  { sender: 'https://pages.test', page: { html: '' }, isTaken: false },
])('a message from $sender', ({ sender, page = { uri: 'https://pages.test/editor/' }, isTaken }) => {
  expect(isFromPage(sender, page)).toBe(isTaken);
});

test('a cached entry expires after its lifetime, also for a new store', async () => {
  vi.useFakeTimers();
  try {
    await createCachedStore({ lifetime: 1000 }).save('History', { s1: {} });
    const reader = createCachedStore({ lifetime: 1000 });
    vi.advanceTimersByTime(999);
    expect(await reader.load('History')).toEqual({ s1: {} });
    vi.advanceTimersByTime(1);
    expect(await reader.load('History')).toBeUndefined();
  } finally {
    vi.useRealTimers();
  }
});

test('a text to share is shown where the browser can neither share nor copy', async () => {
  vi.stubGlobal('navigator', {});
  const show = vi.spyOn(toasts, 'show').mockImplementation(() => {});
  await share('https://example.test/r1', 'Copied');
  expect(show).toHaveBeenCalledWith({ title: '🔗', body: 'https://example.test/r1' });
  vi.unstubAllGlobals();
});
