import { Linking } from 'react-native';
import { bundle, iosAppId, isIOS } from './device';
import { settings } from './settings';

/** Opens the app's page in the device's app store, where it can be rated; without a store, the platform's web site. */
export async function openStorePage(): Promise<void> {
  const storePage = isIOS
    ? `itms-apps://apps.apple.com/app/${iosAppId}?action=write-review`
    : `market://details?id=${bundle}`;
  try {
    await Linking.openURL(storePage);
  } catch {
    await Linking.openURL(settings.siteURL);
  }
}
