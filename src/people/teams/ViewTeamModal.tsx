/*
 * Lists the people of one team in a sheet with a search. The store's members are narrowed to the
 * team, then by the typed text, and drawn as rows. Pressing a row closes the sheet and puts the
 * member's id into the store, which is the only way the choice leaves this component; there is no
 * callback for it.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import { getShownName } from '@/model/people/getShownName';
import type { MemberModel } from '@/model/people/MemberModel';
import { FlashList } from '@/platform/FlashList';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getInitials } from '@/utils/text';
import { useSearch } from '@/utils/useSearch';

type Props = {
  isVisible: boolean;
  /** The team's id. */
  selectedCompany: string;
  /**
   * Called by the header's close button and by the choice of a member. The parent has to set
   * isVisible to false in response, as the sheet does not hide itself.
   */
  closeModal: () => void;
};

/** The members of a team. Choosing one selects it in the member store, and so shows it in the preview below. */
export const ViewTeamModal = observer(function ViewTeamModal({
  isVisible,
  selectedCompany,
  closeModal,
}: Props) {
  const { t } = useTranslation();
  const { memberStore } = useStores();
  // The teams serve only for the title. If the id matches none, or the team has no name, a general
  // title takes its place.
  const { members, teams } = memberStore;
  // Membership is read from each member's own list of team ids, not from the team's list of
  // members. Somebody without such a list is left out.
  const inTeam = useMemo(
    () => members.filter((member) => member.teams?.includes(selectedCompany)),
    [members, selectedCompany],
  );
  // Searches within the team only, since it starts from the narrowed list.
  const [found, query, setQuery] = useSearch(inTeam, '', undefined, filterMembersByName);
  // Handed down to the rows, so that they need neither the store nor closeModal.
  const showProfile = (memberId: string) => {
    closeModal();
    memberStore.setSelectedMemberId(memberId);
  };
  return (
    <ChoiceSheet
      hasOwnList
      isVisible={isVisible}
      testID="view-team-modal"
      title={teams.find(({ id }) => id === selectedCompany)?.name || t('public-user-profile.team-modal')}
      // Only the button closes it: a swipe belongs to the list.
      onClose={() => undefined}
      header={{
        titleTextTransform: 'none',
        leftComponent: 'none',
        rightComponent: 'close',
        onClose: closeModal,
      }}
      search={{ query, setQuery, placeholder: t('field-types.vote.control.find-member') }}
    >
      <FlashList
        data={found}
        keyExtractor={keyFromTop(({ id }) => id)}
        renderItem={({ item }) => <MemberItem member={item} showProfile={showProfile} />}
        keyboardShouldPersistTaps="handled"
      />
    </ChoiceSheet>
  );
});

/**
 * Kept outside the component, so each render passes the same object to the avatar.
 */
const avatarSize = { width: 48, height: 48 };

/**
 * At the minimum height of 60, the avatar of 48 has 6 above and below it. The row can grow when
 * larger text needs more. The texts take the free width, which keeps the arrow at the end.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 16, gap: 12 },
  texts: { flex: 1 },
  email: { fontWeight: '400', color: colors.texts.gray },
}));

type ItemProps = { member: MemberModel; showProfile: (memberId: string) => void };

/**
 * Draws one member. Only the first profile image and the first email address are used; either may
 * be missing.
 */
function MemberItem({ member, showProfile }: ItemProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // The empty object lets a member without a full name through: both names are then undefined and
  // go to getInitials like that.
  const { first_name: firstName, last_name: lastName } = member.fullName ?? {};
  return (
    <Touchable testID={`member-item-${member.id}`} onPress={() => showProfile(member.id)} style={styles.row}>
      <ProfileAvatar
        size={avatarSize}
        profileImage={member.profileImage?.[0]}
        initials={getInitials(firstName, lastName)}
      />
      <View style={styles.texts}>
        <MediumFont numberOfLines={1}>{getShownName(member)}</MediumFont>
        <SmallFont numberOfLines={1} style={styles.email}>
          {member.email?.[0]}
        </SmallFont>
      </View>
      <ArrowRightIcon fill={colors.icon.lightGrey} />
    </Touchable>
  );
}
