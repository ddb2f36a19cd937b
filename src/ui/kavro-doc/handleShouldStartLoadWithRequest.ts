import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink } from '@/api/isInAppLink';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { isOpenableLink } from '@/platform/isOpenableLink';
import { isSamePage } from '@/platform/isSamePage';
import { openUrl } from '@/platform/openUrl';
import { settings } from '@/platform/settings';

/**
 * Keeps a document's web view on its own page, which has the member's token. Links to the platform open in
 * the app, all others outside it.
 */
export function handleShouldStartLoadWithRequest({ url }: { url: string }): boolean {
  if (isSamePage(url, settings.KAVRO_DOC_EMBED_WIDGET_URL)) return true;
  if (isInAppLink(url)) {
    eventEmitter.emit(EventName.OpenDeepLink, { url });
  } else if (isOpenableLink(url)) {
    openUrl(url).catch((error) => void ErrorReportingService.captureException(error));
  }
  return false;
}
