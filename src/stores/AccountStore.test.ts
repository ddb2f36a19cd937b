/*
 * Tests a change of workspace: the order of its steps, the clearing of data and the repeated
 * attempts. The real shared stores run, with getAccount replaced. The promise of setAccountId
 * doesn't cover the switch, so the tests wait for visible effects instead.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { AccountService, type AccountModel } from '@/api/AccountService';
import { PushNotificationsService } from '@/api/PushNotificationsService';
import type { MemberModel } from '@/model/people/MemberModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { stores } from './stores';

const { accountStore, memberStore, notificationStore } = stores;
const workspace = (slug: string) => ({ slug, name: slug, owner: 1 }) as AccountModel;

/**
 * The resolvers of pending getAccount calls by slug, so a test decides when and in which order
 * responses arrive.
 */
let answers: Record<string, (account: AccountModel | null) => void>;

beforeEach(() => {
  answers = {};
  vi.restoreAllMocks();
  vi.spyOn(AccountService, 'getAccount').mockImplementation(
    (slug) => new Promise((resolve) => (answers[slug] = resolve)),
  );
  // The stores outlive each test, and the reaction runs only when the id changes: without this
  // reset, selecting 'first' again right after 'first' would do nothing. It also ends a repeat
  // loop that an earlier test left running.
  void accountStore.setAccountId('');
});

test('the workspace is stored for requests before the device registers and its details are loaded', async () => {
  await keyValueStore.setItem('template-account', 'template');
  const register = vi.spyOn(PushNotificationsService, 'registerDevice').mockImplementation(async () => {
    expect(await keyValueStore.getItem('accountId')).toBe('first');
    return 'token';
  });
  void accountStore.setAccountId('first');
  await vi.waitFor(() => expect(answers.first).toBeDefined());
  expect(await keyValueStore.getItem('template-account')).toBeNull();
  expect(register).toHaveBeenCalledOnce();
  answers.first!(workspace('first'));
  await vi.waitFor(() => expect(accountStore.currentAccount?.slug).toBe('first'));
  expect(notificationStore.FCMToken).toBe('token');
});

test('leaving a workspace clears its data, and a late response is dropped', async () => {
  void accountStore.setAccountId('left');
  await vi.waitFor(() => expect(answers.left).toBeDefined());
  memberStore.setMembers([{ id: 'm1' } as MemberModel]);
  memberStore.setCurrentMemberId('m1');
  notificationStore.addNotification({ id: 'n1' });

  void accountStore.setAccountId('entered');
  // There is no await before this check: the reaction clears the stores synchronously, before
  // switchWorkspace first waits.
  expect([memberStore.members, memberStore.currentMemberId, notificationStore.notifications]).toEqual([
    [],
    '',
    [],
  ]);
  await vi.waitFor(() => expect(answers.entered).toBeDefined());
  answers.entered!(workspace('entered'));
  // Arrives last, yet isn't stored, because the id has changed since it was requested.
  answers.left!(workspace('left'));
  await vi.waitFor(() => expect(accountStore.currentAccount?.slug).toBe('entered'));
  expect(await keyValueStore.getItem('accountId')).toBe('entered');
});

test('loading details is retried until it succeeds or the member leaves the workspace', async () => {
  // Repeats are skipped without an access token, so the second request depends on this.
  await AccessTokenProviderImplementation.setAccessToken('token');
  vi.useFakeTimers();
  const ask = vi.spyOn(AccountService, 'getAccount').mockResolvedValue(null);
  void accountStore.setAccountId('first');
  await vi.advanceTimersByTimeAsync(3000);
  expect(ask.mock.calls).toEqual([
    ['first', false],
    ['first', true],
  ]);

  void accountStore.setAccountId('second');
  // Forgets the calls for 'first' but keeps the null answer. The details of 'second' haven't been
  // requested yet, as the switch is still waiting for storage.
  ask.mockClear();
  await vi.advanceTimersByTimeAsync(3000);
  ask.mockImplementation(async (slug) => workspace(slug));
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(ask.mock.calls.every(([slug]) => slug === 'second')).toBe(true);
  expect(accountStore.currentAccount?.slug).toBe('second');
});
