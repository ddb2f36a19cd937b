import { UserProfileService } from '@/api/UserProfileService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/** Reloads the workspace's members. A failure is reported, and the store keeps the old ones. */
export async function getAllMembers(): Promise<void> {
  try {
    const [members, user] = await Promise.all([UserProfileService.getAll(), UserProfileService.get()]);
    getStores().memberStore.setMembers(members, user);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
