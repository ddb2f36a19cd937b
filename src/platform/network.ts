import NetInfo from '@react-native-community/netinfo';
import { AppState, Linking, Platform } from 'react-native';

export interface Network {
  /** Whether the device is offline; undefined while that is not known. */
  isOffline(): Promise<boolean | undefined>;
  /**
   * Calls the listener when the connection may have changed, e.g. when the app becomes active. Returns the unsubscribe
   * function.
   */
  onMayHaveChanged(listener: () => void): () => void;
  openSettings(): Promise<void>;
}

export const network: Network = {
  async isOffline() {
    const { isConnected, isInternetReachable } = await NetInfo.fetch();
    return typeof isInternetReachable === 'boolean' ? !isConnected || !isInternetReachable : undefined;
  },
  onMayHaveChanged(listener) {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') listener();
    });
    return () => subscription.remove();
  },
  async openSettings() {
    if (Platform.OS === 'ios') await Linking.openURL('App-Prefs:root=WIFI');
    else await Linking.sendIntent('android.settings.WIFI_SETTINGS');
  },
};
