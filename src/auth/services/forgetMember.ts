import { AccountEntries } from '@/api/api';
import { PushNotificationsService } from '@/api/PushNotificationsService';
import { webSocketClient } from '@/live/webSocketClient';
import { dropWork } from '@/navigation/resumeWork';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { getStores } from '@/stores/getStores';
import { providerSignUpKey, tokenKey } from './tokenKey';

/**
 * Clears the member's data in the app, so that the next member neither sees it nor sends pending messages of
 * the previous one.
 */
export async function forgetMember(): Promise<void> {
  const { accountStore, localStorageStore, memberStore } = getStores();
  // First, so that no form takes the cleared data for a change, and offers what was entered in it.
  dropWork();
  webSocketClient.close();
  await accountStore.setAccountId('');
  await endTemplatePreview();
  await Promise.all([
    keyValueStore.removeItem(AccountEntries.account),
    secureStore.removeItem(tokenKey),
    secureStore.removeItem(providerSignUpKey),
  ]);
  void PushNotificationsService.forgetDevice().catch(ErrorReportingService.captureException);
  forgetWorkspace();
  accountStore.setAccountsList([]);
  accountStore.handleModal(false);
  memberStore.setUser(undefined);
  memberStore.updateCurrentUserProfileInformation(undefined);
  void localStorageStore.forgetHistory();
  // Components react to the empty stores by unsubscribing, which must not be sent with the next member's socket.
  await new Promise((resolve) => setTimeout(resolve));
  webSocketClient.clearPendingMessages();
}
