import { View } from 'react-native';
import type { MemberModel } from '@/model/people/MemberModel';
import { getInitials } from '@/utils/text';
import { RoundBox } from '../lists/RoundBox';
import { makeStyles } from '../theme/makeStyles';
import { AvatarSize } from './AvatarSize';
import { Member } from './Member';

type Props = {
  profileImage?: MemberModel['profileImage'];
  /** For a team, the team's name. */
  fullName?: MemberModel['fullName'];
  isSelected?: boolean;
  solutionColor?: string;
  /** Shown when there is no name. */
  email?: string;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16 },
  chip: { flex: 1, alignItems: 'flex-start' },
}));

/** A member or team, with a check mark where it is selectable. */
export function MemberTeamItem({ profileImage, fullName, isSelected, solutionColor, email }: Props) {
  const styles = useStyles();
  const { first_name: firstName = '', last_name: lastName = '' } = fullName ?? {};
  return (
    <View style={styles.row}>
      <View style={styles.chip}>
        <Member
          shouldShowName
          avatarSize={AvatarSize.l}
          profileImage={profileImage?.[0]}
          initials={getInitials(firstName, lastName)}
          firstName={firstName || (lastName ? '' : email)}
          lastName={lastName}
        />
      </View>
      {isSelected !== undefined && solutionColor ? (
        <RoundBox selected={isSelected} color={solutionColor} />
      ) : null}
    </View>
  );
}
