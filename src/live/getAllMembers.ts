import type { AlertOption } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/**
 * Reloads the workspace's members, whose changes are not pushed. Resolves to the member's own profile as the platform sends
 * it.
 */
export async function loadMembers(alerts?: AlertOption) {
  const [members, profile] = await Promise.all([
    UserProfileService.getAll(alerts),
    UserProfileService.get(true, alerts),
  ]);
  getStores().memberStore.setMembers(members, UserProfileService.sanitizeUserData(profile));
  return profile;
}

/** Reloads them as well, but a failure is only reported, and the store keeps the old ones. */
export async function getAllMembers(): Promise<void> {
  await loadMembers().catch(ErrorReportingService.captureException);
}
