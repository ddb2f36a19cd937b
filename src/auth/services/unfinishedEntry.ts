import type { DeepLinkParams } from '@/api/deepLinks';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { tabSecret } from '@/platform/tabSecret';

/** The invitation, reset link or sign-up that a reload of the page must lead back to. */
interface UnfinishedEntry {
  link?: DeepLinkParams;
  /** The address to which a sign-up code was sent. */
  signUpEmail?: string;
}

const report = (error: unknown) => void ErrorReportingService.captureException(error);

export function keepUnfinishedEntry(entry: UnfinishedEntry): void {
  tabSecret.set(JSON.stringify(entry)).catch(report);
}

export function forgetUnfinishedEntry(): void {
  tabSecret.remove().catch(report);
}

export async function readUnfinishedEntry(): Promise<UnfinishedEntry> {
  try {
    return JSON.parse((await tabSecret.get()) ?? '{}') as UnfinishedEntry;
  } catch (error) {
    report(error);
    return {};
  }
}
