/*
 * Draws a member as a pressable row with a picture, a name, a line of details and, if wanted, a
 * badge and a trailing component. The status value chooses the details, while `isInvited` decides
 * on the badge, the avatar's look and whether the row can be pressed. A member with a profile
 * image also gets a second touch target over the picture, which opens the image, while the rest of
 * the row calls the caller's handler.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { BadgeMedium } from '@/ui/feedback/Badge';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { OnlineBadge } from '@/ui/members/OnlineBadge';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { getInitials } from '@/utils/text';
import { getMemberFullName, isInvited } from './memberTexts';

/**
 * Shared by the avatar and the touch target over it, so that both keep the same width.
 */
const avatarSize = { width: 45, height: 45 };

/**
 * `picture` spans the full height of the wrapper, so the area that opens the photo is 45 wide but
 * at least 65 high, more than the avatar itself.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 65, gap: 12 },
  picture: { position: 'absolute', top: 0, bottom: 0, left: 0, width: avatarSize.width },
  pressed: { opacity: 0.6 },
  texts: { flex: 1 },
  name: { fontWeight: '500', color: colors.texts.inputText },
  details: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/**
 * These names index `MemberModel` directly, so each must be one of its keys.
 */
type TextField = 'companyName' | 'department' | 'email';
const workFields: TextField[] = ['companyName', 'department'];

type Props = {
  member: MemberModel;
  /**
   * Without a handler the row still dims when pressed, but nothing else happens.
   */
  handleMemberPress?: (memberId: string) => void;
  /** Shown under the name. */
  personalInfoFields?: TextField[];
  /**
   * Only permits the badge: it appears when the member is invited as well.
   */
  hasInviteBadge?: boolean;
  /** Ends the row; invited members can be pressed only with it. */
  RightComponent?: ReactNode;
  shouldShowOnlineStatus?: boolean;
};

/** A member in a list: of the directory, or of a team. */
export const Member = observer(function Member({
  member,
  handleMemberPress,
  personalInfoFields = workFields,
  hasInviteBadge = true,
  RightComponent,
  shouldShowOnlineStatus = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Read while rendering, so that `observer` can redraw the row when the store's observable data
  // changes. The `|| undefined` below means that `OnlineBadge` gets true or undefined, but not
  // false.
  const { onlineMemberIds } = useStores().memberStore;
  // Only the first image counts. With a missing or empty list this is undefined, and the row gets
  // no photo button.
  const file = member.profileImage?.[0];
  const name = getMemberFullName(member);
  // Empty fields are dropped before joining, so no separator is left over: company 'A' and
  // department 'B' give 'A • B', and 'A' alone gives 'A'. Any status other than active, a missing
  // one included, shows the pending invitation instead.
  const details =
    member.status?.value === MemberStatuses.active
      ? personalInfoFields
          .map((field) => String(member[field] ?? ''))
          .filter(Boolean)
          .join(' • ')
      : t('manage-teams.pending-invitation');
  const row = (
    <Pressable
      testID="member"
      accessibilityRole="button"
      disabled={isInvited(member) && !RightComponent}
      onPress={() => handleMemberPress?.(member.id)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <OnlineBadge
        avatarSize={AvatarSize.xl}
        isOnline={(shouldShowOnlineStatus && onlineMemberIds.has(member.id)) || undefined}
      >
        <ProfileAvatar
          size={avatarSize}
          profileImage={file}
          initials={getInitials(member.fullName?.first_name, member.fullName?.last_name)}
          isInvited={isInvited(member)}
          shouldShowBigInitials
          shouldShowSmallText
          shouldShowInitialsBorder
        />
      </OnlineBadge>
      <View style={styles.texts}>
        <MediumFont numberOfLines={1} style={styles.name}>
          {name}
        </MediumFont>
        <SmallFont numberOfLines={1} style={styles.details}>
          {details}
        </SmallFont>
      </View>
      {hasInviteBadge && isInvited(member) ? (
        <BadgeMedium
          value={t('member-directory.invited').toUpperCase()}
          color={Colors.custom1}
          backgroundColor={Colors.custom8}
        />
      ) : null}
      {RightComponent}
    </Pressable>
  );
  // Without a photo there is nothing to open, so a press on the picture counts as a press on the
  // row.
  if (!file) return row;
  // The touch target comes after the row, so it lies on top and takes the presses on the picture,
  // even when the row itself is disabled.
  return (
    <View>
      {row}
      {/* Over the photo, because the row must not contain a button. */}
      <Touchable
        testID="member-photo"
        accessibilityLabel={name}
        onPress={() => navigate(ModalScreens.modalAvatarView, { file })}
        style={styles.picture}
      />
    </View>
  );
});
