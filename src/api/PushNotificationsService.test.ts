import { afterEach, expect, test, vi } from 'vitest';
import { pushStandIn } from '@/platform/push.web';
import { NotificationService } from './NotificationService';
import { PushNotificationsService } from './PushNotificationsService';

afterEach(() => {
  vi.restoreAllMocks();
});

test('no device is registered with a token that still gets messages for a former member', async () => {
  const register = vi.spyOn(NotificationService, 'registerDevice').mockResolvedValue();
  Object.assign(pushStandIn, { token: 'token', isOffline: true });
  expect(await PushNotificationsService.registerDevice()).toBe('token');

  await PushNotificationsService.forgetDevice();
  expect(await PushNotificationsService.registerDevice()).toBeUndefined();
  pushStandIn.isOffline = false;
  // The start of the app and the next member's registration try it at the same time.
  void PushNotificationsService.deleteOldToken();
  expect(await PushNotificationsService.registerDevice()).toBe('new token');
  expect(await PushNotificationsService.registerDevice()).toBe('new token');
  expect(register).toHaveBeenCalledTimes(3);
});
