/*
 * Draws the signed-in member's picture as a 28 by 28 avatar, handing over the initials along with
 * it.
 */
import { observer } from 'mobx-react-lite';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { useOwnProfile } from '@/ui/members/useOwnProfile';
import { getInitials } from '@/utils/text';

const size = { width: 28, height: 28 };

/** The small picture of the signed-in member. */
export const AccountUserCircle = observer(function AccountUserCircle() {
  // While there is no profile, the empty object leaves the names and the picture undefined instead
  // of failing.
  const { firstName, lastName, profileImage } = useOwnProfile() ?? {};
  return (
    <ProfileAvatar
      size={size}
      profileImage={profileImage}
      initials={getInitials(firstName, lastName)}
      shouldShowSmallText
    />
  );
});
