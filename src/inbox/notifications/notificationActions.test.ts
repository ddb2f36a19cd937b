import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { navigationRef } from '@/navigation/navigationRef';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { notificationActions } from './notificationActions';

/** Parameters of the screens that a notification opens. */
interface Place {
  applicationId?: string;
  currentRecord?: { id: string };
  commentId?: string;
  mainSolutionId?: string;
}

const member = { target_type: 'record', target_id: 'me', target_extra: { application_id: 'members' } };
const comment = {
  target_type: 'comment',
  target_id: 'c1',
  target_extra: { application_id: 'tasks', record_id: 'r1', comment_id: 'c1' },
};

test.each<Partial<NotificationModel> & { leadsTo: unknown }>([
  { action: 'comment', target: comment, leadsTo: ['editRecord', 'tasks', 'r1', 'c1'] },
  { action: 'profile_update', target: member, leadsTo: ['UserProfile'] },
  {
    action: 'import_completed',
    target: { target_type: 'solution', target_id: 's1' },
    leadsTo: ['SolutionView', 's1'],
  },
  { action: 'action_limit', target: { target_type: 'automation' }, leadsTo: 'automation-limits' },
  { action: 'add_to_team', target: member, leadsTo: undefined },
])('a press on "$action" marks it as read and leads to $leadsTo', async ({ leadsTo, ...notification }) => {
  const places: unknown[] = [];
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigationRef, 'navigate').mockImplementation((...[name, params]: unknown[]) => {
    const { applicationId, currentRecord, commentId, mainSolutionId } = (params ?? {}) as Place;
    const ids = [applicationId, currentRecord?.id, commentId, mainSolutionId];
    places.push([name, ...ids.filter(Boolean)]);
  });
  vi.stubGlobal('window', { open: (url: string) => places.push(url.split('/').at(-1)) });
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const data = [{ id: 'n1', read: true }];
    return { status: 200, statusText: '', headers: {}, config, data };
  };
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'tasks', solution: 's1' });
  stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's1' }]);
  stores.notificationStore.setNotifications([{ id: 'n1', ...notification }]);

  notificationActions.open({ id: 'n1', ...notification });
  await vi.waitFor(() => expect(stores.notificationStore.unseenNotifications).toBe(0));
  expect(places).toEqual(leadsTo ? [leadsTo] : []);
});

test.each<{ name: string; change: (all: NotificationModel[]) => Promise<void>; left: [string, boolean][] }>([
  {
    name: 'marked as read',
    change: notificationActions.markAllAsRead,
    left: [
      ['a', true],
      ['b', true],
    ],
  },
  { name: 'deleted together', change: notificationActions.deleteAll, left: [] },
  { name: 'deleted alone', change: () => notificationActions.delete('a'), left: [['b', false]] },
])('notifications are $name once the platform has accepted it', async ({ change, left }) => {
  forgetWorkspace();
  const all = ['a', 'b'].map((id) => ({ id, read: false }));
  stores.notificationStore.setNotifications(all);
  const getLeft = () => stores.notificationStore.notifications.map(({ id, read }) => [id, read]);
  let isRefused = true;
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    if (isRefused) throw new AxiosError('Refused');
    return { status: 200, statusText: '', headers: {}, config, data: [] };
  };
  await change(all);
  expect(getLeft()).toEqual(all.map(({ id, read }) => [id, read]));
  isRefused = false;
  await change(all);
  expect(getLeft()).toEqual(left);
});
