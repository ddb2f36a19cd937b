import type { MemberModel } from '@/model/people/MemberModel';
import { Member } from '@/ui/members/Member';
import { getInitials } from '@/utils/text';

export function AssigneeChip({ member }: { member: MemberModel }) {
  const { first_name: firstName, last_name: lastName } = member.fullName ?? {};
  return (
    <Member
      onGrid
      shouldShowName
      shouldFillBackground={false}
      firstName={firstName}
      lastName={lastName}
      initials={getInitials(firstName, lastName)}
      profileImage={member.profileImage?.[0]}
    />
  );
}
