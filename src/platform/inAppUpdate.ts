import { checkForUpdate, startUpdate } from 'expo-in-app-updates';
import { Platform } from 'react-native';
import { Alert } from './Alert';

export interface UpdateTexts {
  title: string;
  message: string;
  upgradeButtonLabel: string;
  cancelButtonLabel: string;
}

export interface InAppUpdate {
  isNeeded(): Promise<boolean>;
  /** Google Play shows its own dialog; on iOS the texts make up an alert. */
  start(texts: UpdateTexts): Promise<void>;
}

export const inAppUpdate: InAppUpdate = {
  async isNeeded() {
    return (await checkForUpdate()).updateAvailable;
  },
  async start({ title, message, upgradeButtonLabel, cancelButtonLabel }) {
    if (Platform.OS === 'android') {
      // An immediate update: the store downloads and installs it, then restarts the app.
      await startUpdate(true);
      return;
    }
    Alert.alert(title, message, [
      { text: cancelButtonLabel, style: 'cancel' },
      { text: upgradeButtonLabel, onPress: () => void startUpdate().catch(() => {}) },
    ]);
  },
};
