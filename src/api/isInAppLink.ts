import { settings } from '@/platform/settings';
import { isUnderAddress } from '@/utils/isUnderAddress';
import { addHttpsPrefix, isDeepLinkForBrowser } from '@/utils/validators';
import { website } from './website';

/** Whether a URL belongs to the platform and can be opened in the app. */
export function isInAppLink(url: string): boolean {
  if (isDeepLinkForBrowser(url)) return false;
  return isUnderAddress(url, website) || isUnderAddress(url, addHttpsPrefix(settings.domainURI));
}
