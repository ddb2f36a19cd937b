import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink } from '@/api/isInAppLink';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { isSamePage } from '@/platform/isSamePage';
import { openUrl } from '@/platform/openUrl';
import { settings } from '@/platform/settings';

/** Documents are written by other members: nothing but these is handed to the system. */
const OPENABLE = /^(https?|mailto|tel|sms):/i;

export function openInApp(url: string): void {
  eventEmitter.emit(EventName.OpenDeepLink, { url });
}

/**
 * Keeps a document's view on its own page, which gets the member's token. Links lead into the app when they
 * are the platform's, else out of it.
 */
export function handleShouldStartLoadWithRequest({ url }: { url: string }, onAppLink = openInApp): boolean {
  if (isSamePage(url, settings.KAVRO_DOC_EMBED_WIDGET_URL)) return true;
  if (isInAppLink(url)) {
    onAppLink(url);
  } else if (OPENABLE.test(url)) {
    openUrl(url).catch((error) => void ErrorReportingService.captureException(error));
  }
  return false;
}
