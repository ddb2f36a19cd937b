import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { settings } from '@/platform/settings';
import { api, quietly, type AlertOption } from './api';
import { Endpoint } from './Endpoint';
import { notificationRepairs } from './notificationRepairs';
import { recover, sendRepeatable } from './recoveries';
import { requestSignal } from './requestSignal';

export class NotificationService {
  static async get(options?: AlertOption): Promise<NotificationModel[]> {
    const { data } = await api.get(Endpoint.NOTIFICATIONS, { signal: requestSignal.current, ...options });
    return notificationRepairs.list(data);
  }

  static async registerDevice(deviceId: string): Promise<void> {
    await api.post(settings.MOBILE_PUSH_NOTIFICATIONS_URL + Endpoint.REGISTER, { deviceId }, quietly);
  }

  /** `accountId`: the workspace for which the device was registered, if it is no longer the current one. */
  static async unRegisterDevice(deviceId: string, accountId?: string): Promise<void> {
    const headers = accountId ? { 'account-id': accountId } : undefined;
    // Keep the timeout short: signing out waits for this request.
    const options = { ...quietly, headers, timeout: 5000 };
    await api.post(settings.MOBILE_PUSH_NOTIFICATIONS_URL + Endpoint.UNREGISTER, { deviceId }, options);
  }

  static async bulkReadStatus(read: boolean, ids: readonly string[]): Promise<NotificationModel[]> {
    const action = read ? 'bulk_read/' : 'bulk_unread/';
    const url = Endpoint.NOTIFICATIONS + action;
    const { data } = await sendRepeatable((alerts) => api.post(url, listed(ids), alerts));
    return notificationRepairs.list(data);
  }

  static async bulkDelete(ids: readonly string[]): Promise<void> {
    try {
      await api.post(`${Endpoint.NOTIFICATIONS}bulk_delete/`, listed(ids));
    } catch (error) {
      await recover(error, async () => {
        const left = await NotificationService.get(quietly);
        return left.some(({ id }) => ids.includes(id)) ? undefined : left;
      });
    }
  }

  static async setReadStatus(id: string, read: boolean): Promise<NotificationModel | undefined> {
    return (await NotificationService.bulkReadStatus(read, [id]))[0];
  }

  static async delete(id: string): Promise<void> {
    await NotificationService.bulkDelete([id]);
  }
}

function listed(ids: readonly string[]) {
  return ids.map((id) => ({ id }));
}
