import { AxiosError, AxiosHeaders } from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import type { MemberModel } from '@/model/people/MemberModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { addHandlers } from './addHandlers';
import { provideMissingLoaders } from './provideMissingLoaders';
import { renewPeople } from './renewPeople';
import { wsMessageHandler } from './wsMessageHandler';

const originalAdapter = api.defaults.adapter;
const { accountStore, applicationListStore, memberStore, solutionTemplateStore } = stores;

/** The ids of the workspace's members. */
let joined: string[] = [];
let status = 200;
const requests: string[] = [];

provideMissingLoaders();
addHandlers();

beforeEach(() => {
  vi.useFakeTimers();
  forgetWorkspace();
  requests.length = 0;
  status = 200;
  joined = ['mia'];
  memberStore.setMembers([{ id: 'mia' } as MemberModel]);
  api.defaults.adapter = async (config) => {
    const data: unknown = { id: 'u1', slug: 'u1', email: 'mia@example.com' };
    const response = { data, status, statusText: '', headers: new AxiosHeaders(), config };
    if (config.url?.startsWith('members/')) response.data = joined.map((id) => ({ id }));
    if (/^(applications|members)\//.test(config.url ?? '')) requests.push(config.url!);
    if (status < 400) return response;
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, null, response);
  };
});

afterEach(() => {
  api.defaults.adapter = originalAdapter;
  vi.useRealTimers();
});

/** Looks members up as a list does that is scrolled, and returns how often their list was loaded within that time. */
async function lookUp(ids: string[], seconds: number): Promise<number> {
  requests.length = 0;
  for (const id of ids) memberStore.membersById.get(id);
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  return requests.length;
}

test('a new member is found at once; old records with many deleted ones do not load the members again and again', async () => {
  joined = ['mia', 'zoe'];
  expect(await lookUp(['zoe', 'zoe', 'old 1'], 1)).toBe(1);
  expect(memberStore.membersById.get('zoe')?.id).toBe('zoe');
  expect(await lookUp(['old 1'], 3600)).toBe(0);

  let loads = 0;
  for (let second = 0; second < 3600; second++) loads += await lookUp([`deleted ${second}`], 1);
  expect(loads).toBeLessThan(12);
});

test('an unanswered question is asked again; nothing is asked in a preview or after the workspace was left', async () => {
  status = 503;
  expect(await lookUp(['zoe'], 1)).toBe(1);
  status = 200;
  joined = ['mia', 'zoe'];
  expect(await lookUp([], 60)).toBe(1);
  expect(memberStore.membersById.peek('zoe')).toBeDefined();

  memberStore.membersById.get('tom');
  solutionTemplateStore.setSolutionTemplateId('t1');
  expect(await lookUp(['ben'], 600)).toBe(0);
  solutionTemplateStore.setSolutionTemplateId('');
  expect(await lookUp([], 600)).toBe(1);

  memberStore.membersById.get('eva');
  await accountStore.setAccountId('other');
  expect(await lookUp([], 600)).toBe(0);
});

test('the people of a previewed template do not replace those of the workspace, whose list waits', async () => {
  solutionTemplateStore.setSolutionTemplateId('t1');
  renewPeople();
  expect(await lookUp([], 60)).toBe(0);
  solutionTemplateStore.setSolutionTemplateId('');
  await lookUp([], 1);
  expect(requests).toContainEqual(expect.stringMatching(/^members/));
});

test('a table that this member may not see is asked for once, and again when it was shared or moved', async () => {
  status = 403;
  for (let attempt = 0; attempt < 3; attempt++) {
    expect(applicationListStore.findApplication('a1')).toBeUndefined();
    await vi.advanceTimersByTimeAsync(60_000);
  }
  expect(requests).toEqual(['applications/a1/']);

  const push = (action: string, action_data: object) => {
    const message = { stream: 'entity-updates', payload: { action, action_data } };
    wsMessageHandler.onMessage({ data: JSON.stringify(message) });
  };
  push('entity_created', { type: 'solution', entity: { id: 's1', name: 'Shared' } });
  await vi.advanceTimersByTimeAsync(1);
  expect(requests).toHaveLength(2);
  push('entity_deleted', { type: 'application', id: 'a1' });
  applicationListStore.findApplication('a1');
  await vi.advanceTimersByTimeAsync(1);
  expect(requests).toHaveLength(3);
});
