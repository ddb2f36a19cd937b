/*
 * Draws a team as a row: an avatar with its initials, the name beside a status badge, and below
 * them the type and the numbers of owners and members. Everything comes from the team passed in;
 * the row has no state and reacts to no press. Missing fields fall back to defaults, so an
 * incomplete team can still be drawn.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { type TeamModel, TeamStatuses, TeamTypes } from '@/model/people/TeamModel';
import { BadgeMedium } from '@/ui/feedback/Badge';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { MediumFont, SmallBoldFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getInitials } from '@/utils/text';

/**
 * The name takes the space the badge leaves in their line, so a long name is cut off instead of
 * pushing the badge out.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 22 },
  texts: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontWeight: '600', color: colors.texts.inputText },
  detail: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/** One team in the list of teams. */
export function Team({ teamInfo }: { teamInfo: TeamModel }) {
  // Missing owners or members are counted as 0.
  const { name = '', color, status, type, owners = [], members = [] } = teamInfo;
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentTheme } = useTheme();
  // Only the active value counts as active. A team without a status gets the inactive badge.
  const isActive = status?.value === TeamStatuses.active;
  // Whatever is not private is labelled public, a missing type included.
  const typeText = t(type === TeamTypes.private ? 'reports.reportType.private' : 'manage-teams.public');
  // A plain function called in the markup, not a component: a component defined here would be a
  // new type on each render, and React would mount its text anew each time.
  const bold = (text: string | number) => <SmallBoldFont style={styles.detail}>{text}</SmallBoldFont>;
  return (
    <View testID="team" style={styles.row}>
      <ProfileAvatar
        initials={getInitials(name)}
        circleColor={color?.[0]?.value || Colors.dBlue}
        shouldShowBigInitials
        shouldShowSmallText
        shouldShowInitialsBorder
      />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <MediumFont numberOfLines={1} style={styles.name}>
            {name}
          </MediumFont>
          <BadgeMedium
            value={t(isActive ? 'member-directory.active' : 'member-directory.inactive').toUpperCase()}
            color={isActive ? readableColor(Colors.dGreen, currentTheme) : Colors.custom1}
            backgroundColor={isActive ? withAlpha(Colors.dGreen, 0.12) : Colors.custom8}
          />
        </View>
        <SmallFont style={styles.detail}>
          {`${t('manage-teams.type')}: `}
          {bold(typeText)}
        </SmallFont>
        <SmallFont style={styles.detail}>
          {`${t('member-directory.owners')}: `}
          {bold(owners.length)}
          {` • ${t('member-directory.members')}: `}
          {bold(members.length)}
        </SmallFont>
      </View>
    </View>
  );
}
