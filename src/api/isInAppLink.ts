import { settings } from '@/platform/settings';
import { isUnderAddress } from '@/utils/isUnderAddress';
import { addHttpsPrefix, isDeepLinkForBrowser } from '@/utils/validators';
import { website } from './website';

function isOwnLink(url: string): boolean {
  return isUnderAddress(url, website) || isUnderAddress(url, addHttpsPrefix(settings.domainURI));
}

/** Whether a URL belongs to the platform and can be opened in the app. */
export function isInAppLink(url: string): boolean {
  return isOwnLink(url) && !isDeepLinkForBrowser(url);
}

/** Whether a URL belongs to the platform, but opens only in the browser. Android hands them over to the app all the same. */
export function isSharedLink(url: string): boolean {
  return isOwnLink(url) && isDeepLinkForBrowser(url);
}
