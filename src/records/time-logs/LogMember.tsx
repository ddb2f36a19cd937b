import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { useUserField } from '@/stores/useUserField';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { Member } from '@/ui/members/Member';
import { getInitials } from '@/utils/text';

type Props = { memberId: string } & Pick<ComponentProps<typeof Member>, 'hasContainerBorder'>;

/** The member of the log. Members without a name are shown by e-mail address. */
export const LogMember = observer(function LogMember({ memberId, ...look }: Props) {
  const member = useUserField().getMember(memberId);
  const { first_name: firstName, last_name: lastName } = member?.fullName ?? {};
  return (
    <Member
      {...look}
      shouldShowName
      avatarSize={AvatarSize.l}
      profileImage={member?.profileImage?.[0]}
      initials={getInitials(firstName, lastName)}
      firstName={firstName || lastName ? firstName : member?.email?.[0]}
      lastName={lastName}
    />
  );
});
