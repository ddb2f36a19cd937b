import { Linking } from 'react-native';

export function canOpenUrl(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}

/** Opens a URL outside of the app: in the browser, or in the app registered for its scheme. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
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
