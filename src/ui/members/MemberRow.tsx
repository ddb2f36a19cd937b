import { Pressable, View } from 'react-native';
import type { MemberModel } from '@/model/people/MemberModel';
import { getInitials } from '@/utils/text';
import { Touchable } from '../buttons/Touchable';
import { RoundBox } from '../lists/RoundBox';
import { SquareBox } from '../lists/SquareBox';
import { makeStyles } from '../theme/makeStyles';
import { AvatarSize } from './AvatarSize';
import { Member } from './Member';

type Props = {
  member: Pick<MemberModel, 'fullName' | 'email' | 'profileImage'>;
  /** "radio" for a single choice, "checkbox" for several. */
  mark?: 'radio' | 'checkbox';
  isSelected?: boolean;
  color?: string;
  testID?: string;
  onPress: () => void;
  /** Runs when the avatar is pressed, instead of the row's action. */
  onAvatarPress?: () => void;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16 },
  pressed: { opacity: 0.6 },
  chip: { flex: 1, alignItems: 'flex-start' },
  avatar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: AvatarSize.l },
}));

/** A selectable member. Members without a name are listed by e-mail address. */
export function MemberRow({
  member,
  mark = 'radio',
  isSelected = false,
  color,
  testID,
  onPress,
  onAvatarPress,
}: Props) {
  const styles = useStyles();
  const { first_name: firstName = '', last_name: lastName = '' } = member.fullName ?? {};
  const Mark = mark === 'radio' ? RoundBox : SquareBox;
  const row = (
    <Pressable
      testID={testID ?? `profile-circle${firstName}`}
      accessibilityRole={mark}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.chip}>
        <Member
          shouldShowName
          avatarSize={AvatarSize.l}
          profileImage={member.profileImage?.[0]}
          initials={getInitials(firstName, lastName)}
          firstName={firstName || (lastName ? '' : member.email?.[0])}
          lastName={lastName}
        />
      </View>
      <Mark selected={isSelected} color={color} />
    </Pressable>
  );
  if (!onAvatarPress) return row;
  return (
    <View>
      {row}
      {/* Over the avatar, because the row must not contain a button. */}
      <Touchable
        accessibilityLabel={`${firstName} ${lastName}`.trim() || member.email?.[0]}
        onPress={onAvatarPress}
        style={styles.avatar}
      />
    </View>
  );
}
