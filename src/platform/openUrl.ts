import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';

export function canOpenUrl(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}

/** Opens a URL outside of the app: in the browser, or in the app registered for its scheme. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}

/**
 * Opens a web page that this app has claimed in the browser. Android would hand it back to the app unless the browser is
 * named; iOS does so only for links that are pressed in other apps.
 */
export async function openInBrowser(url: string): Promise<void> {
  if (Platform.OS === 'ios') {
    await Linking.openURL(url);
    return;
  }
  const { preferredBrowserPackage, browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage = preferredBrowserPackage ?? browserPackages[0];
  if (!browserPackage) throw new Error('There is no browser');
  await openBrowserAsync(url, { browserPackage });
}

/** The URL (deep link) that launched the app. */
export async function getInitialUrl(): Promise<string | null> {
  return (await Linking.getInitialURL()) ?? null;
}

/** Calls the listener with each deep link that the running app gets. Returns the unsubscribe function. */
export function onUrl(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
