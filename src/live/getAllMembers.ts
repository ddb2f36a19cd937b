import type { AlertOption } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/** Reloads the workspace's members, whose changes are not pushed. */
export async function loadMembers(alerts?: AlertOption): Promise<void> {
  const [members, user] = await Promise.all([
    UserProfileService.getAll(alerts),
    UserProfileService.get(false, alerts),
  ]);
  getStores().memberStore.setMembers(members, user);
}

/** Reloads them as well, but a failure is only reported, and the store keeps the old ones. */
export async function getAllMembers(): Promise<void> {
  await loadMembers().catch(ErrorReportingService.captureException);
}
