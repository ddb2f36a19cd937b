import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink } from '@/api/isInAppLink';
import { openUrl } from '@/platform/openUrl';

/**
 * Adds "http" to every text without a web scheme, whatever it contains: a value must never make the system
 * open a script or file.
 */
export function toButtonAddress(text: string): string {
  const address = text.trim();
  return /^https?:\/\//i.test(address) ? address : `http://${address}`;
}

/** Opens the platform's own URLs in the app, all others in the browser. */
export async function openButtonAddress(text: string): Promise<void> {
  const url = toButtonAddress(text);
  const inAppUrl = [url, url.replace(/^http:/i, 'https:')].find(isInAppLink);
  if (inAppUrl) {
    eventEmitter.emit(EventName.OpenDeepLink, { url: inAppUrl });
    return;
  }
  try {
    await openUrl(url);
  } catch {
    // The URL comes from the field's settings or its formula, and may be invalid.
  }
}
