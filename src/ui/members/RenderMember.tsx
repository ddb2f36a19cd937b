/*
 * Chooses how a member is shown: a `Member` chip with name, initials and photo, or `NewUserRender`
 * when there is no name to build these from.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import type { MemberModel } from '@/model/people/MemberModel';
import { getInitials } from '@/utils/text';
import { Member } from './Member';
import { NewUserRender } from './NewUserRender';

type Props = {
  member: MemberModel;
  color?: string;
  nameStyles?: StyleProp<TextStyle>;
  backgroundColor?: string;
};

/** A member as a chip; members without a name are shown by e-mail address. */
export function RenderMember({ member, color = Colors.dBlue, nameStyles, backgroundColor }: Props) {
  // The empty object lets a member without `fullName` reach the check below instead of failing
  // here.
  const { first_name: firstName, last_name: lastName } = member.fullName ?? {};
  // One name is enough for the chip; only when both are missing or empty is the other component
  // used.
  if (!firstName && !lastName) {
    return <NewUserRender member={member} isEditRecord onGrid showCheckmark={false} />;
  }
  return (
    <Member
      shouldShowName
      firstName={firstName}
      lastName={lastName}
      initials={getInitials(firstName, lastName)}
      profileImage={member.profileImage?.[0]}
      isCurrentMember={member.id === CURRENT_MEMBER.id}
      onFormatPickerModal
      shouldFillBackground={false}
      color={color}
      nameStyles={nameStyles}
      backgroundColor={backgroundColor}
    />
  );
}
