import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { addHttpsPrefix, isValidWebAddress } from '@/utils/validators';
import { EventName, eventEmitter } from './eventEmitter';
import { isInAppLink } from './isInAppLink';

/**
 * Opens an address that a member typed or that stands in the member's data: the platform's own in the app,
 * others outside it, and nothing when it is no web address.
 */
export async function openVerifiedUrl(text: string): Promise<void> {
  try {
    const url = addHttpsPrefix(text);
    if (!url || !(await canOpenUrl(url)) || !isValidWebAddress(url)) return;
    if (isInAppLink(url)) eventEmitter.emit(EventName.OpenDeepLink, { url });
    else await openUrl(url);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
