/*
 * Runs loading, saving and clearing against the shared stores, with the adapter of the HTTP client
 * replaced so that the tests answer the requests themselves. Each test lets the status on this
 * device and the one in an answer differ in age, and checks that the newer one survives.
 */
import type { InternalAxiosRequestConfig } from 'axios';
import { expect, test } from 'vitest';
import { api } from '@/api/api';
import { loadMembers } from '@/live/getAllMembers';
import type { MemberModel } from '@/model/people/MemberModel';
import type { UserStatus } from '@/model/people/UserStatus';
import { stores } from '@/stores/stores';
import { clearExpiredStatus, saveUserStatus } from './saveUserStatus';

const until = (date: string) => ({
  status: 'Busy',
  selected_interval: '30',
  clear_after: { date, include_time: true },
});

test.each([
  { name: 'one that has ended is cleared', stored: until('2020-01-01T00:00:00Z'), changes: 1 },
  { name: 'one that was set since then stays', stored: until('2090-01-01T00:00:00Z'), changes: 0 },
])('of the statuses that had ended when they were loaded, $name', async ({ stored, changes }) => {
  const sent: unknown[] = [];
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    // Loading comes before clearing, so reads are left out and only changes are counted.
    if (config.method !== 'get') sent.push(config.data);
    const member = { id: 'priya', availability_status: stored };
    const data = config.url?.includes('bulk') ? [member] : member;
    return { status: 200, statusText: '', headers: {}, config, data };
  };
  // The held status has ended in both cases; the loaded one decides. An end in 2020 leads to one
  // change, an end in 2090 to none.
  const held = { id: 'priya', availabilityStatus: until('2020-01-01T00:00:00Z') } as MemberModel;
  stores.memberStore.setMembers([held]);
  await clearExpiredStatus('priya');
  expect(sent).toHaveLength(changes);
});

test('a status that is set while the members load is not replaced by the older one', async () => {
  let stored = { id: 'priya', availability_status: until('2080-01-01T00:00:00Z') };
  const away = { ...until('2090-01-01T00:00:00Z'), status: 'Away' } as UserStatus;
  let saved: Promise<void> | undefined;
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const isList = config.url?.includes('bulk');
    // A new object is stored, so a list that was already taken for an answer keeps the older
    // status.
    if (config.method === 'patch') stored = { ...stored, ...JSON.parse(config.data as string) };
    const data = isList ? [stored] : stored;
    // The list was filled before this wait, so it arrives with the status until 2080 after "Away"
    // has been saved. The assignment lets further list requests wait for the same save instead of
    // starting another.
    if (isList) await (saved ??= saveUserStatus('priya', away));
    return { status: 200, statusText: '', headers: {}, config, data };
  };
  stores.memberStore.setMembers([{ id: 'priya' } as MemberModel]);
  await loadMembers();
  expect(stores.memberStore.members[0]!.availabilityStatus).toMatchObject({ status: 'Away' });
});
