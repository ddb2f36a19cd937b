import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { NotificationService } from '@/api/NotificationService';
import { webSocketClient } from '@/live/webSocketClient';
import { database } from '@/platform/database/database';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from '@/stores/getStores';

/** Tells the push service, while the token that proves who asks is still held. */
async function unregisterDevice(): Promise<void> {
  const token = getStores().notificationStore.FCMToken;
  try {
    if (token && (await keyValueStore.getItem(AccountEntries.account))) {
      await NotificationService.unRegisterDevice(token);
    }
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}

export const LoginServiceImplementation = {
  /** Leaves nothing of the member on the device. Where the app goes then is the caller's. */
  async logout(): Promise<void> {
    await getStores().accountStore.setAccountId('');
    await unregisterDevice();
    AccessTokenProviderImplementation.clearAll();
    await keyValueStore.removeItem(AccountEntries.account);
    await database.unsafeResetDatabase();
    await ErrorReportingService.setUser();
    webSocketClient.close();
  },
};
