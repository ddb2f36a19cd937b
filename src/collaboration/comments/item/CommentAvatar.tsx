import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { getInitials } from '@/utils/text';

type Props = { memberId: string; size: number };

/** A member's photo or initials; without initials for someone who is no longer a member. */
export const CommentAvatar = observer(function CommentAvatar({ memberId, size }: Props) {
  const member = useStores().memberStore.membersById.get(memberId);
  return (
    <ProfileAvatar
      shouldShowSmallText
      isMediumTextSize={size >= 40}
      profileImage={member?.profileImage?.[0]}
      initials={getInitials(member?.fullName?.first_name, member?.fullName?.last_name)}
      size={{ width: size, height: size }}
    />
  );
});
