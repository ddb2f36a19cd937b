import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { quietly } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { keyValueStore } from '@/platform/keyValueStore';
import { openSocket } from '@/platform/openSocket';
import { getStores } from '@/stores/getStores';
import { catchUp } from './catchUp';
import { checkIsDynamicEnv, generateWebSocketURLForDynamicEnv } from './previewEnvironment';
import { SocketClient } from './SocketClient';
import { wsMessageHandler } from './wsMessageHandler';

const checkSession = async () => void (await UserProfileService.get(true, quietly));

/** The app's WebSocket connection. It stays closed until the workspace's WebSocket URL is loaded. */
export const webSocketClient = new SocketClient({
  getAddress() {
    // Without a token every attempt would be refused, and retried each second until somebody signs in.
    if (!AccessTokenProviderImplementation.accessToken()) return undefined;
    const address = getStores().accountStore.currentAccount?.settings?.websocket_url;
    return address && checkIsDynamicEnv() ? generateWebSocketURLForDynamicEnv(address) : address;
  },
  getAccountId: () => keyValueStore.getItem('accountId'),
  getAccessToken: () => AccessTokenProviderImplementation.accessToken(),
  openSocket,
  onMessage: wsMessageHandler.onMessage,
  onOpen: () => getStores().userPreferencesStore.updateReUDID(),
  // After a refused request the member is asked to sign in again, and there is no more token to connect with.
  onRefused: () =>
    void catchUp(
      checkSession,
      () => AccessTokenProviderImplementation.accessToken() !== '' && !webSocketClient.isOpen,
    ),
});
