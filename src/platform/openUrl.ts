import { Linking } from 'react-native';

export function canOpenUrl(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}

/** Opens an address outside the app: in the browser, or in the app that its scheme belongs to. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The address that started the app. */
export async function getInitialUrl(): Promise<string | null> {
  return (await Linking.getInitialURL()) ?? null;
}

/** Calls with each address that the system hands to the running app. Returns the end of it. */
export function onUrl(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
