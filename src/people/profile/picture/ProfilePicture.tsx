import type { UserProfile } from '@/api/UserProfileProviderImplementation';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { getInitials } from '@/utils/text';

type Props = { profile: UserProfile | undefined; size: number };

/** The signed-in member's picture, or the initials. */
export function ProfilePicture({ profile, size }: Props) {
  return (
    <ProfileAvatar
      size={{ width: size, height: size }}
      profileImage={profile?.profileImage}
      initials={getInitials(profile?.firstName, profile?.lastName)}
      shouldShowSmallText
      shouldShowBigInitials
      shouldShowInitialsBorder
    />
  );
}
