/*
 * Turns the member ids stored in field values into what avatars and name labels display. Both
 * lookups go through `getMember`, and an id without a member gives blank data instead of an error.
 */
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import type { MemberModel } from '@/model/people/MemberModel';
import { getInitials } from '@/utils/text';
import { useStores } from './useStores';

const avatarSize = { width: 24, height: 24 };

/** Looks up members by the ids in field values. The selection of a member picker is in `MemberSelectionStore`. */
export function useUserField() {
  const { memberStore } = useStores();

  // The placeholder id is checked before the map, and yields the placeholder itself, not the
  // member who is signed in.
  const getMember = (id: string): MemberModel | undefined =>
    id === CURRENT_MEMBER.id ? CURRENT_MEMBER : memberStore.membersById.get(id);

  return {
    getMember,

    getMemberData(id: string) {
      const member = getMember(id);
      return {
        profileImage: member?.profileImage?.[0],
        first_name: member?.fullName?.first_name,
        last_name: member?.fullName?.last_name,
        size: avatarSize,
      };
    },

    // Keeps the order and length of `ids`, duplicates and unknown ids included; null gives an
    // empty array. With `avatarOnly` the names are dropped, but the initials are still made from
    // them.
    getMemberForUserField(ids: string[] | null | undefined, avatarOnly = false) {
      return (ids ?? []).map((id) => {
        const member = getMember(id);
        const { first_name: firstName, last_name: lastName } = member?.fullName ?? {};
        return {
          email: member ? member.email : '',
          image: member?.profileImage,
          initials: getInitials(firstName, lastName),
          firstName: avatarOnly ? undefined : firstName,
          lastName: avatarOnly ? undefined : lastName,
        };
      });
    },
  };
}
