import { openVerifiedUrl } from '@/api/openVerifiedUrl';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { isValidWebAddress } from '@/utils/validators';

const LINK = /^(https?|mailto|tel):/i;

/** Scripts and other schemes are no links. The scheme of a web address may be missing. */
export function isLink(text: string): boolean {
  return LINK.test(text.trim()) || !/^\s*[a-z]+:/i.test(text);
}

/** Opens a link of a dashboard. It may also lead to an e-mail address, or to a host of the author's own network. */
export async function openLink(text: string): Promise<void> {
  const url = text.trim().replace(/\s/g, '%20');
  if (!LINK.test(url) || isValidWebAddress(url)) return openVerifiedUrl(url);
  try {
    if (await canOpenUrl(url)) await openUrl(url);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
