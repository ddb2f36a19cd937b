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
  /** Android's store asks the member in its own words; on iOS the texts make up the question. */
  start(texts: UpdateTexts): Promise<void>;
}

export const inAppUpdate: InAppUpdate = {
  async isNeeded() {
    return (await checkForUpdate()).updateAvailable;
  },
  async start({ title, message, upgradeButtonLabel, cancelButtonLabel }) {
    if (Platform.OS === 'android') {
      // An immediate update: the store downloads and installs it in one go, and starts the app again.
      await startUpdate(true);
      return;
    }
    Alert.alert(title, message, [
      { text: cancelButtonLabel, style: 'cancel' },
      { text: upgradeButtonLabel, onPress: () => void startUpdate().catch(() => {}) },
    ]);
  },
};
