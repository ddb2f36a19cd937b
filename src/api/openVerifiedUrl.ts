import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { addHttpsPrefix, isValidWebAddress } from '@/utils/validators';
import { EventName, eventEmitter } from './eventEmitter';
import { isInAppLink } from './isInAppLink';

/**
 * Opens a URL entered by a member: links to the platform in the app, others in the browser. Ignores text that is not
 * a valid URL.
 */
export async function openVerifiedUrl(text: string): Promise<void> {
  try {
    const typed = text.trim();
    const url = addHttpsPrefix(typed);
    if (!isValidWebAddress(typed) || !(await canOpenUrl(url))) return;
    if (isInAppLink(url)) eventEmitter.emit(EventName.OpenDeepLink, { url });
    else await openUrl(url);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
