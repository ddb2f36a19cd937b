import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink } from '@/api/isInAppLink';
import { openUrl } from '@/platform/openUrl';

/**
 * An address without a scheme of the web gets one, whatever else it holds: a script or a file that a value names
 * must never reach the system.
 */
export function toButtonAddress(text: string): string {
  const address = text.trim();
  return /^https?:\/\//i.test(address) ? address : `http://${address}`;
}

/** Opens the platform's own addresses in the app, all others outside of it. */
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
    // The address is whatever the field's settings or its formula give.
  }
}
