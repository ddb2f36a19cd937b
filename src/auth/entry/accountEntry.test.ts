import { type AxiosAdapter, AxiosError } from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { api } from '@/api/api';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { webSocketClient } from '@/live/webSocketClient';
import type { MemberModel } from '@/model/people/MemberModel';
import { Modal } from '@/model/records/Modal';
import { database } from '@/platform/database/database';
import { keyValueStore } from '@/platform/keyValueStore';
import { push } from '@/platform/push';
import { DEFAULT_SOLUTION_PERMISSIONS } from '@/stores/SolutionPermissionsStore';
import { stores } from '@/stores/stores';
import { delay } from '@/utils/delay';
import { inTurn } from '@/utils/inTurn';
import { passwordApi } from '../services/passwordApi';
import { enterOwnWorkspace } from '../sign-in/enterOwnWorkspace';
import {
  authToWorkspace,
  handleAccountNavigation,
  handleOneAccount,
  handleUserProfile,
  resumeSession,
} from './accountEntry';

const { accountStore, memberStore, solutionListStore } = stores;
const ann = {
  id: 'ann',
  slug: 'ann',
  email: 'ann@example.com',
  default_account: 'studio',
  timezone: 'Asia/Tokyo',
};
const ben = { ...ann, id: 'ben', slug: 'ben', email: 'ben@example.com', default_account: null };
const workspaces = ['studio', 'school'].map((slug) => ({
  slug,
  name: slug,
  owner: 1,
  settings: { websocket_url: 'wss://live.example.com' },
}));

let signedIn: typeof ann | typeof ben;
const openSocket = vi.spyOn(webSocketClient, 'initWebSockets').mockResolvedValue();

beforeEach(async () => {
  api.defaults.adapter = async (config) => {
    const { url = '' } = config;
    const slug = workspaces.find((workspace) => url.startsWith(`accounts/${workspace.slug}/`));
    const data = url.includes('check') ? { authenticated: true, user: signedIn } : (slug ?? workspaces);
    return { data, status: 200, statusText: '', headers: {}, config };
  };
  passwordApi.defaults.adapter = async (config) => ({
    data: {},
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
  await AccessTokenProviderImplementation.setAccessToken('token');
  signedIn = ann;
  await authToWorkspace({});
  await vi.waitFor(() => expect(accountStore.currentAccount?.slug).toBe('studio'));
  memberStore.setMembers([{ id: 'm1' } as MemberModel]);
  webSocketClient.send({ stream: 'entity_updates', payload: { action: 'subscribe' } } as never);
  openSocket.mockClear();
});
afterEach(async () => {
  await keyValueStore.removeItem('accountId');
  await accountStore.setAccountId('');
  memberStore.setUser(undefined);
});

test('after an expired session, the same member continues in the same place, with a new connection', async () => {
  await handleUserProfile(ann);
  expect([accountStore.accountId, memberStore.members.length]).toEqual(['studio', 1]);
  expect(openSocket).toHaveBeenCalledOnce();
});

test('who enters a workspace again finds no sheet open, and no access waiting that was not saved', async () => {
  const { fieldEditorModalStore, solutionPermissionsStore } = stores;
  fieldEditorModalStore.setFieldEditorModal(Modal.fieldsAction);
  solutionPermissionsStore.setSolutionPermissions('s', DEFAULT_SOLUTION_PERMISSIONS);
  await authToWorkspace({});
  expect(fieldEditorModalStore.fieldEditorModal).toBe(Modal.noModal);
  expect(solutionPermissionsStore.solutionPermissions.size).toBe(0);
});

test('another member finds no data of the previous one, and no running requests', async () => {
  solutionListStore.setEntities([{ id: 'starred' } as never]);
  expect(await handleUserProfile(ben)).toBeNull();
  expect([accountStore.accountId, accountStore.currentAccount, memberStore.members]).toEqual(['', null, []]);
  expect(solutionListStore.entities).toEqual([]);
  expect(await keyValueStore.getItem('accountId')).toBeNull();
  expect([openSocket.mock.calls, webSocketClient.pendingMessages]).toEqual([[], []]);
  expect([memberStore.user?.id, accountStore.accountList.length]).toEqual(['ben', 2]);
});

test.each([
  { what: 'the workspace named', workspaceId: 'school', held: 'studio', entered: 'school' },
  { what: "else that of the browser's tab", workspaceId: null, held: 'school', entered: 'school' },
  { what: "else the member's own", workspaceId: null, held: 'foreign', entered: 'studio' },
  { what: 'none that is not theirs', workspaceId: 'foreign', held: 'studio', entered: 'not found' },
])('a sign-in enters $what', async ({ workspaceId, held, entered }) => {
  await accountStore.setAccountId('');
  await keyValueStore.setItem('accountId', held);
  const onAccountNotFound = vi.fn(() => void accountStore.setAccountId('not found'));
  await authToWorkspace({ workspaceId, onAccountNotFound });
  expect(accountStore.accountId).toBe(entered);
});

test('a sign-in does not enter the default workspace that the member has left', async () => {
  await accountStore.setAccountId('');
  await keyValueStore.removeItem('accountId');
  signedIn = { ...ann, default_account: 'foreign' };
  await enterOwnWorkspace();
  expect(accountStore.accountId).toBe('');
});

test('who had a workspace before keeps the region of the profile in a new one', async () => {
  const answer = api.defaults.adapter as AxiosAdapter;
  const methods: unknown[] = [];
  api.defaults.adapter = async (config) => {
    methods.push(config.method);
    const reply = await answer(config);
    return reply.data === workspaces ? { ...reply, data: workspaces.slice(0, 1) } : reply;
  };
  await handleOneAccount();
  expect(methods).not.toContain('patch');
});

test('of two links that are followed one right after the other, the last one opens', async () => {
  const answer = api.defaults.adapter as AxiosAdapter;
  api.defaults.adapter = async (config) => {
    if (config.headers['account-id'] === 'studio') await delay(50);
    return answer(config);
  };
  await Promise.all([handleAccountNavigation('studio'), handleAccountNavigation('school')]);
  expect([accountStore.accountId, await keyValueStore.getItem('accountId')]).toEqual(['school', 'school']);
});

test('what is still being saved goes to the workspace in which it was changed', async () => {
  const getWorkspace = () => keyValueStore.getItem('accountId');
  const saved = inTurn('view', async () => {
    await delay(50);
    return getWorkspace();
  });
  await authToWorkspace({ workspaceId: 'school' });
  expect([await saved, await getWorkspace()]).toEqual(['studio', 'school']);
});

test('the first screen of a workspace shows times in the time zone of the member', () => {
  expect(UserTimezone.default().getUserTimezone()).toBe('Asia/Tokyo');
});

test('another member gets no messages of the previous one, also when the app was closed in between', async () => {
  memberStore.setUser(undefined);
  await handleUserProfile(ann);
  expect(await keyValueStore.getItem('accountId')).toBe('studio');
  const deleteToken = vi.spyOn(push, 'deleteToken');
  memberStore.setUser(undefined);
  await handleUserProfile(ben);
  expect(await keyValueStore.getItem('accountId')).toBeNull();
  await vi.waitFor(() => expect(deleteToken).toHaveBeenCalledOnce());
});

test('a profile that cannot be stored on the device does not block the sign-in', async () => {
  await accountStore.setAccountId('');
  const write = vi.spyOn(database, 'write').mockRejectedValue(new Error('disk full'));
  await authToWorkspace({ workspaceId: 'school' });
  write.mockRestore();
  expect(accountStore.accountId).toBe('school');
});

test('the settings of the field types, without which nothing can be filtered, are asked for until they are there', async () => {
  const { fieldsRegistryStore } = stores;
  const answer = api.defaults.adapter as AxiosAdapter;
  let isDown = true;
  api.defaults.adapter = async (config) => {
    if (!config.url?.includes('registry')) return answer(config);
    if (isDown) throw new AxiosError('Down', AxiosError.ERR_NETWORK, config);
    return { ...(await answer(config)), data: { textfield: {} } };
  };
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  await handleUserProfile(ann);
  await vi.advanceTimersByTimeAsync(1000);
  isDown = false;
  await vi.advanceTimersByTimeAsync(3000);
  vi.useRealTimers();
  expect(fieldsRegistryStore.fieldsRegistry).toHaveProperty('textfield');
});

/** Answers requests only once that many wait for an answer. Those that are sent one after the other never get one. */
function answerTogether(count: number) {
  let waiting: (() => void)[] = [];
  for (const client of [api, passwordApi]) {
    const adapter = client.defaults.adapter as AxiosAdapter;
    client.defaults.adapter = async (config) => {
      // Nobody waits for the settings of the field types.
      if (!config.url?.includes('registry')) {
        const answered = new Promise<void>((resolve) => waiting.push(resolve));
        if (waiting.length === count) {
          waiting.forEach((answer) => answer());
          waiting = [];
        }
        await answered;
      }
      return adapter(config);
    };
  }
}

test('a launch asks at once for all that the workspace of the last one takes', async () => {
  answerTogether(3);
  expect(await resumeSession()).toMatchObject({ slug: 'studio', known: { user: { id: 'ann' } } });
  expect(await resumeSession('school')).toEqual({ slug: 'school', known: undefined });
});

test('a sign-in asks at once for the member and the workspaces, then for the profile and the expiry', async () => {
  answerTogether(2);
  await authToWorkspace({ workspaceId: 'school' });
  expect(accountStore.accountId).toBe('school');
});
