/*
 * Draws the round picture at the left of a history entry in one of three ways. The action is
 * looked at first, so an e-mail reply gets the mail icon whichever member was passed in. After
 * that the member's name decides: the two system members get a drawn symbol on the primary colour,
 * and everybody else gets a profile picture or initials.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import type { MemberModel } from '@/model/people/MemberModel';
import { type ActivityHistoryItemModel, EmailAction } from '@/model/records/ActivityHistoryItemModel';
import { UserProfileEmailIcon } from '@/ui/icons/icons';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { makeStyles } from '@/ui/theme/makeStyles';
import { getInitials } from '@/utils/text';
import { isAutomationAction } from './systemMembers';

/**
 * The radius of 19 in the circle style is half of this size and has to change with it.
 * HistorySection also relies on it: its line, at left 18 and 2 wide, is centred on 38 / 2 = 19.
 */
export const IMAGE_SIZE = { width: 38, height: 38 };

const { yellow, grey } = ColorsMaterialPalette;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  circle: { ...IMAGE_SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: 19 },
  email: {
    borderWidth: 1,
    borderColor: isLightTheme ? yellow[300] : grey[300],
    backgroundColor: isLightTheme ? yellow[100] : grey[700],
  },
  system: { backgroundColor: colors.main.primary },
}));

type Props = { currentMember?: MemberModel; item: ActivityHistoryItemModel };

/** Who made a change: a member, an automation or form, or the sender of an e-mail. */
export function Avatar({ currentMember, item }: Props) {
  const styles = useStyles();
  if (item.action === EmailAction.reply) {
    return (
      <View testID="history-email" style={[styles.circle, styles.email]}>
        <UserProfileEmailIcon size={18} fill={Colors.bYellow} />
      </View>
    );
  }
  // Without a member or a full name, all three names are undefined; isAutomationAction accepts
  // that and answers false, so the profile picture is drawn.
  const { first_name: firstName, last_name: lastName, sys_root: name } = currentMember?.fullName ?? {};
  if (isAutomationAction(name)) {
    return (
      <View testID="history-system-action" style={[styles.circle, styles.system]}>
        <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
          <Path d="M13.5 2L4.5 13.5h6L9.5 22l9.5-12h-6.5z" fill={Colors.custom1} />
        </Svg>
      </View>
    );
  }
  return (
    <ProfileAvatar
      shouldShowSmallText
      shouldShowInitialsBorder
      size={IMAGE_SIZE}
      profileImage={currentMember?.profileImage?.[0]}
      initials={getInitials(firstName, lastName)}
    />
  );
}
