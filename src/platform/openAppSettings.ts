import { Linking } from 'react-native';

/** Opens the system's page of this app's permissions. */
export async function openAppSettings(): Promise<void> {
  await Linking.openSettings();
}
