/*
 * Shows the signed-in member's login name, role, type, status and teams as labelled texts that
 * cannot be edited here. The member and all teams come from the member store, and mounting the
 * screen asks for fresh people. As an observer it draws again when the store changes, so it can
 * open before the member is there.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { renewPeople } from '@/live/renewPeople';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { TEAM_NAME_EVERYONE, type TeamModel, TeamStatuses, TeamTypes } from '@/model/people/TeamModel';
import { useStores } from '@/stores/useStores';
import { GrowingList } from '@/ui/lists/GrowingList';
import { Member } from '@/ui/members/Member';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { getInitials } from '@/utils/text';
import { getRole, getType } from './memberLabels';

const useStyles = makeStyles(({ colors }) => ({
  content: { ...centredContent, padding: 16, gap: 24 },
  note: { fontWeight: '400', color: colors.texts.mediumGray },
  pair: { gap: 6 },
  label: { textTransform: 'uppercase', fontWeight: '400', color: colors.texts.labelGray },
  value: { color: colors.texts.inputText },
  teams: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
}));

/**
 * All four conditions must hold. The deletion mark is an object, and only a date inside it counts
 * as deleted; a team without a status is hidden, as it does not equal active.
 */
const isShownTeam = ({ name, status, type, deleted_date }: TeamModel) =>
  !deleted_date?.date &&
  name !== TEAM_NAME_EVERYONE &&
  status?.value === TeamStatuses.active &&
  type === TeamTypes.public;

/** What the workspace says about the signed-in member; only administrators change it. */
export const AccountInformation = observer(function AccountInformation() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  useEffect(renewPeople, []);
  const { currentMember: member, teams } = useStores().memberStore;
  const texts = 'user-profile.account-info';
  // Everything except active reads as inactive, including a missing status. Without a member this
  // text is not shown, because the pair below stays undefined.
  const statusText = member?.status?.value === MemberStatuses.active ? 'active' : 'inactive';
  // The first text of each pair ends a translation key and a test id, so renaming it affects both.
  // The role and type are converted to numbers before their labels are looked up. Until the member
  // is there, the labels stand with empty values.
  const pairs = [
    ['login-name', member?.email?.[0]],
    ['assigned-role', member && t(getRole(Number(member.role)))],
    ['member-type', member && t(getType(Number(member.type)))],
    ['status', member && t(`${texts}.status.${statusText}`)],
  ] as const;
  // A member without teams gives an empty set, so no team passes the filter.
  const teamIds = new Set(member?.teams);
  // Filtering creates a new array, so the sort does not reorder the list in the store. Names are
  // compared in lower case, and a team without a name counts as empty text and comes first.
  const shownTeams = teams
    .filter((team) => teamIds.has(team.id) && isShownTeam(team))
    .sort((a, b) => (a.name ?? '').toLowerCase().localeCompare((b.name ?? '').toLowerCase()));

  // The space below grows with the safe area: an inset of 34 gives 16 + 34 = 50.
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}>
      <SmallFont style={styles.note}>{t(`${texts}.helper`)}</SmallFont>
      {pairs.map(([name, value]) => (
        <View key={name} testID={`account-${name}`} style={styles.pair}>
          <SmallFont style={styles.label}>{t(`${texts}.placeholder.${name}`)}</SmallFont>
          <MediumFont style={styles.value}>{value}</MediumFont>
        </View>
      ))}
      <View testID="account-team" style={styles.pair}>
        <SmallFont style={styles.label}>{t(`${texts}.placeholder.team`)}</SmallFont>
        <View style={styles.teams}>
          <GrowingList>
            {shownTeams.map(({ id, name = '', color }) => (
              <Member
                key={id}
                firstName={name}
                initials={getInitials(name)}
                profileAvatarCircleColor={color?.[0]?.value}
                shouldFillBackground={false}
                shouldShowName
              />
            ))}
          </GrowingList>
        </View>
      </View>
    </ScrollView>
  );
});
