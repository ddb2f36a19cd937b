import { MINUTE } from '@/fields/dates/useToday';
import type { FileSecurity } from '@/utils/FileObject';

/** How often to ask. */
export const FILE_ACCESS_CHECK = 5 * MINUTE;

/**
 * Whether the file service will soon refuse what the member's profile permits. The policy is Base64 of a JSON object with the
 * time of its end in seconds; one without that time never ends.
 */
export function isFileAccessEnding({ policy }: Partial<FileSecurity> = {}): boolean {
  if (!policy) return false;
  try {
    const { expiry } = JSON.parse(atob(policy.replaceAll('-', '+').replaceAll('_', '/')));
    return Number(expiry) * 1000 < Date.now() + 2 * FILE_ACCESS_CHECK;
  } catch {
    return false; // Only the file service need be able to read it.
  }
}
