import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { isOpenableLink } from '@/platform/isOpenableLink';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { isValidWebAddress } from '@/utils/validators';
import { openVerifiedUrl } from './openVerifiedUrl';

/** Scripts and other schemes are no links. The scheme of a web address may be missing. */
export function isLink(text: string): boolean {
  return isOpenableLink(text) || !/^\s*[a-z]+:/i.test(text);
}

/** Opens a link in a text that members write. It may also lead to an e-mail address or a phone number. */
export async function openLink(text: string): Promise<void> {
  const url = text.trim().replace(/\s/g, '%20');
  if (!isOpenableLink(url) || isValidWebAddress(url)) return openVerifiedUrl(url);
  try {
    if (await canOpenUrl(url)) await openUrl(url);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
