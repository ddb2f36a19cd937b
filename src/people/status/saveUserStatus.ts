import { quietly } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { loadMembers } from '@/live/getAllMembers';
import type { MemberModel } from '@/model/people/MemberModel';
import type { UserStatus } from '@/model/people/UserStatus';
import { changeStored, isUncertain, type SharedThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { isStatusExpired } from './readStatus';

const keyOf = (memberId: string) => `status ${memberId}`;

/** Whether the platform may hold a status that this device does not show. */
export const isStatusUncertain = (memberId: string): boolean => isUncertain({ key: keyOf(memberId) });

/**
 * The status of a member. It is one value, which is replaced as a whole, so it is loaded first only when the answer to the
 * last change was lost.
 */
function sharedStatus(memberId: string, isSuppressErrorAlert = false): SharedThing<MemberModel> {
  const { memberStore } = getStores();
  const getHeld = () => memberStore.membersById.get(memberId);
  return {
    key: keyOf(memberId),
    name: '',
    async read() {
      if (isStatusUncertain(memberId)) await loadMembers(quietly);
      return getHeld();
    },
    write: ({ availabilityStatus }) =>
      UserProfileService.setUserStatus(memberId, availabilityStatus, isSuppressErrorAlert),
    getHeld,
    setHeld: ({ id, availabilityStatus }) => memberStore.updateMembers([{ id, availabilityStatus }]),
  };
}

/** Saves a member's status, or clears it when none is given. */
export async function saveUserStatus(memberId: string, status?: UserStatus): Promise<void> {
  await changeStored(sharedStatus(memberId), (member) => ({ ...member, availabilityStatus: status }));
}

/**
 * Clears a status that has ended, unless the member has set another one since this device has loaded it. Without alerts:
 * nobody has asked for it, and the platform may let only administrators change others.
 */
export async function clearExpiredStatus(memberId: string): Promise<void> {
  const status = sharedStatus(memberId, true);
  const read = async () => {
    await loadMembers(quietly);
    return status.getHeld();
  };
  await changeStored({ ...status, read }, (member) =>
    isStatusExpired(member) ? { ...member, availabilityStatus: undefined } : member,
  );
}
