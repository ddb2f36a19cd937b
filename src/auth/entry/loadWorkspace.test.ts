/*
 * Runs `loadWorkspace` and the profile functions against the real stores, with only the axios
 * adapter replaced, so that requests pass through the app's own services before a fake server
 * answers them. Each test installs its own adapter, which also decides when requests fail or wait.
 * The stores are shared and not reset between tests, so what one test loads is still there in the
 * next. Since `loadWorkspace` resolves once the solutions are done, the tests wait separately for
 * whatever continues in the background.
 */
import { AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { autorun } from 'mobx';
import { afterEach, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import { sanitizeMember, sanitizeUserData } from '@/api/sanitizeUserData';
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { stores } from '@/stores/stores';
import { loadWorkspace } from './loadWorkspace';
import { adoptRegion, setCurrentMemberId } from './userProfile';

const originalAdapter = api.defaults.adapter;
afterEach(() => {
  api.defaults.adapter = originalAdapter;
  vi.useRealTimers();
});

test('after a reconnect, what others changed is loaded quietly, again and again until it works', async () => {
  vi.useFakeTimers();
  const requests: InternalAxiosRequestConfig[] = [];
  let names = ['Old'];
  let timezone = 'Europe/Lisbon';
  let isDown = false;
  // Later conditions overwrite the answers of earlier ones. The system table "teams" has to be
  // found first, because its id is part of the address from which the teams are then loaded. That
  // answer also contains a deleted team, which must not show up in the list.
  api.defaults.adapter = async (config) => {
    requests.push(config);
    const response = {
      data: [] as unknown,
      status: 200,
      statusText: '',
      headers: new AxiosHeaders(),
      config,
    };
    const fail = (status: number) =>
      new AxiosError('Failed', 'ERR_BAD_RESPONSE', config, null, { ...response, status });
    if (isDown) throw fail(503);
    if (config.url === 'applications/deleted/') throw fail(404);
    const named = names.map((name) => ({ id: name, name }));
    if (config.url?.startsWith('solutions/')) response.data = named;
    if (config.url?.includes('system=true')) response.data = [{ id: 'teams', name: 'Teams', structure: [] }];
    if (config.url?.startsWith('applications/teams/')) {
      const gone = { id: 'gone', name: 'Gone', deleted_date: { date: '2026-01-01T00:00:00Z' } };
      response.data = { items: [...named, gone] };
    }
    if (config.url?.startsWith('users/me/')) {
      response.data = { id: 'ann', slug: 'ann', email: 'ann@example.com', timezone };
    }
    return response;
  };
  const lists = () =>
    [stores.solutionListStore.solutions, stores.memberStore.teams].map((list) =>
      list.map(({ name }) => name),
    );
  let clock = '';
  // Stands for a text on the screen that shows a date. It observes the locale but not the time
  // zone, so it runs again only because `applyTimezone` stores a copy of the locale when the zone
  // has changed.
  const stop = autorun(() => {
    clock = getDateFormat('2024-05-15T22:30:00Z', 'PPp', stores.userPreferencesStore.selectedLocale);
  });
  await loadWorkspace(() => {});
  await vi.advanceTimersByTimeAsync(100);
  expect(lists()).toEqual([['Old'], ['Old']]);

  const { applications, upsertApplication } = stores.applicationListStore;
  // The store knows this table, but the server answers 404 for it. Catching up has to remove it.
  upsertApplication({ ...defaultApplication, id: 'deleted', solution: 'Old' });
  requests.length = 0;
  names = ['Old', 'New'];
  timezone = 'Asia/Tokyo';
  isDown = true;
  // A new value here is what the reaction in `loadWorkspace` takes for a reconnect. All requests
  // fail at first, so the old lists must survive until a repetition succeeds.
  stores.userPreferencesStore.updateReUDID();
  await vi.advanceTimersByTimeAsync(3000);
  expect(lists()).toEqual([['Old'], ['Old']]);
  isDown = false;
  await vi.advanceTimersByTimeAsync(5000);
  expect(lists()).toEqual([names, names]);
  expect(applications.has('deleted')).toBe(false);
  // 22:30 UTC is 23:30 in Lisbon in May, and 7:30 on the next day in Tokyo, nine hours ahead of
  // UTC.
  expect(clock).toContain('7:30');
  stop();
  const addresses = new Set(requests.map(({ url }) => url?.split('/')[0]));
  // One entry per kind of address, however often it was repeated. Notifications are missing on
  // purpose: this reaction does not load them.
  expect([...addresses].sort()).toEqual(['applications', 'favorites', 'members', 'solutions', 'users']);
  expect(requests.every(({ isSuppressErrorAlert }) => isSuppressErrorAlert)).toBe(true);

  requests.length = 0;
  await vi.advanceTimersByTimeAsync(300_000);
  // Once everything has been caught up, the repetitions must end: five minutes pass without a
  // request.
  expect(requests).toEqual([]);

  // The file service accepts the member's policy for another hour only.
  const policy = btoa(JSON.stringify({ call: ['read'], expiry: Date.now() / 1000 + 3600 }));
  stores.memberStore.setUser({ ...stores.memberStore.user!, fileSecurity: { policy, signature: 's' } });
  // The fake timers move `Date` too, so the policy ages with them. After 45 minutes it has 15
  // left, which is not yet close enough to its end; after 55 it has 5 left, and the member must
  // have been loaded again.
  await vi.advanceTimersByTimeAsync(45 * 60_000);
  expect(requests).toEqual([]);
  await vi.advanceTimersByTimeAsync(10 * 60_000);
  expect(requests.map(({ url }) => url?.split('/')[0])).toContain('users');
});

test('a first attempt that ends after its retry changes nothing', async () => {
  const requests: string[] = [];
  const late: (() => void)[] = [];
  let isSlow = true;
  api.defaults.adapter = async (config) => {
    const response = { data: [], status: 200, statusText: '', headers: new AxiosHeaders(), config };
    const address = config.url?.split('/')[0] ?? '';
    requests.push(address);
    // Decided when a request arrives: those already held stay held after `isSlow` is cleared, and
    // still fail once released.
    if (!isSlow || !['solutions', 'favorites'].includes(address)) return response;
    await new Promise<void>((resolve) => void late.push(resolve));
    throw new AxiosError('Down', 'ERR_BAD_RESPONSE', config, null, { ...response, status: 503 });
  };
  const first = loadWorkspace(() => {});
  // Both requests of the first attempt must be waiting before the server becomes fast, or they
  // would simply succeed.
  await vi.waitFor(() => expect(late).toHaveLength(2));
  isSlow = false;
  await loadWorkspace(() => {});
  // The first attempt now fails, but the retry has raised the count in `successes` since it began,
  // so `loadFirst` does not report the lists as failed.
  for (const end of late) end();
  await first;
  const { hasFailedToLoad, haveFavoritesFailed } = stores.solutionListStore;
  expect([hasFailedToLoad, haveFavoritesFailed]).toEqual([false, false]);

  requests.length = 0;
  stores.userPreferencesStore.updateReUDID();
  await vi.waitFor(() => expect(requests).toContain('members'));
  // The first attempt also set up its reaction, after the retry had. Without the second
  // `stopCatchingUp` in `loadWorkspace`, both would answer the reconnect and the solutions would
  // be requested twice.
  expect(requests.filter((address) => address === 'solutions')).toHaveLength(1);
});

test('notifications and favourites are loading until they have arrived, not only until the tables have', async () => {
  let send = () => {};
  // A promise runs its function at once, so `send` already releases the held requests when the
  // adapter is first used.
  const isWanted = new Promise<void>((resolve) => (send = resolve));
  api.defaults.adapter = async (config) => {
    if (/^(notifications|favorites)/.test(config.url ?? '')) await isWanted;
    return { data: [], status: 200, statusText: '', headers: new AxiosHeaders(), config };
  };
  const { applicationListStore, notificationStore, solutionListStore } = stores;
  const areLoading = () => [notificationStore.isLoading, solutionListStore.areFavoritesLoading];
  await loadWorkspace(() => {});
  // The tables are the last step to start. Once they are there, only the held requests can keep
  // the two flags set.
  await vi.waitFor(() => expect(applicationListStore.isLoading).toBe(false));
  expect(areLoading()).toEqual([true, true]);
  send();
  await vi.waitFor(() => expect(areLoading()).toEqual([false, false]));
});

test('what could not be loaded at the start is loaded as soon as that works', async () => {
  const failing = new Set(['members', 'user-preferences']);
  const answers: Record<string, unknown> = {
    members: [{ id: 'm1', slug: 'ann', email: 'ann@example.com' }],
    users: { id: 'ann', slug: 'ann', email: 'ann@example.com', locale: 'de-DE' },
    'user-preferences': { locales: [{ value: 'de-DE', label: 'Deutsch', date_format: 'DD.MM.YYYY' }] },
  };
  api.defaults.adapter = async (config) => {
    const address = config.url?.split('/')[0] ?? '';
    const data = answers[address] ?? [];
    const response = { data, status: 200, statusText: '', headers: new AxiosHeaders(), config };
    // `delete` returns true only if the address was still in the set, so the first request to each
    // of the two fails and the next one works.
    if (!failing.delete(address)) return response;
    throw new AxiosError('Down', 'ERR_BAD_RESPONSE', config, null, { ...response, status: 503 });
  };
  await loadWorkspace(() => {});
  await vi.waitFor(() => {
    const { memberStore, userPreferencesStore } = stores;
    // The locale is picked from the loaded preferences, so "de-DE" shows that the whole profile
    // step was repeated, not just the members.
    expect([memberStore.members[0]?.id, userPreferencesStore.selectedLocale.value]).toEqual(['m1', 'de-DE']);
  });
});

test('a newcomer whose time zone could not be saved gets it as soon as that works', async () => {
  const saved: unknown[] = [];
  let isDown = true;
  api.defaults.adapter = async (config) => {
    const data = config.url?.startsWith('users/') ? { id: 'ann', slug: 'ann', email: 'ann@example.com' } : [];
    const response = { data, status: 200, statusText: '', headers: new AxiosHeaders(), config };
    if (isDown) throw new AxiosError('Down', 'ERR_BAD_RESPONSE', config, null, { ...response, status: 503 });
    // At the adapter, axios has already turned the body into a JSON string.
    if (config.method === 'patch') saved.push(JSON.parse(config.data as string));
    return response;
  };
  await keyValueStore.setItem('accountId', 'own');
  // Resolves although its request fails, and remembers "own" as the workspace without a region.
  // `loadWorkspace` finds the same id in the storage and therefore saves the time zone again.
  await adoptRegion();
  isDown = false;
  await loadWorkspace(() => {});
  await vi.waitFor(() => expect(saved).toContainEqual({ timezone: expect.any(String) }));
});

test('who has left and joined again is the new member', async () => {
  const email = 'ann@example.com';
  // The former membership comes first and has the same address, so a search by address alone would
  // return it. The current one is written with capitals, so a comparison that minds them would
  // find nobody.
  const members = [
    { id: 'before', email, status: { value: '3' } },
    { id: 'now', email: 'Ann@Example.com', status: { value: '1' } },
  ];
  stores.memberStore.setMembers(members.map((member) => sanitizeMember(member)));
  // `setCurrentMemberId` takes the address from the stored profile, and without one it returns
  // early.
  await UserProfileProviderImplementation.save(sanitizeUserData({ id: 'ann', email }));
  await setCurrentMemberId();
  expect(stores.memberStore.currentMemberId).toBe('now');
});
