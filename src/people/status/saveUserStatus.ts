import { UserProfileService } from '@/api/UserProfileService';
import type { UserStatus } from '@/model/people/UserStatus';
import { getStores } from '@/stores/getStores';

/**
 * Saves a member's status, or clears it when none is given. Only the status is taken from the response, which lacks
 * some parts of the member, such as the office location.
 */
export async function saveUserStatus(memberId: string, status?: UserStatus, isSuppressErrorAlert = false) {
  const { availabilityStatus } = await UserProfileService.setUserStatus(
    memberId,
    status,
    isSuppressErrorAlert,
  );
  getStores().memberStore.updateMembers([{ id: memberId, availabilityStatus }]);
}
