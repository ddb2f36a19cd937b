import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { useTranslation } from '@/i18n/useTranslation';
import type { VoteSummaryMember } from '@/model/fields/VoteSummaryMember';
import { shownDepartment } from '@/model/people/departments';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { useOpenProfile } from '@/ui/members/useOpenProfile';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getInitials } from '@/utils/text';

const avatarSize = { width: 48, height: 48 };

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 16, gap: 12 },
  texts: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  name: { flexShrink: 1 },
  detail: { fontWeight: '400', color: colors.texts.gray },
}));

/** Only current members have a profile to open. */
export const Voter = observer(function Voter({ voter }: { voter: VoteSummaryMember }) {
  const { id, fullName, profileImage, companyName, department, voteDate } = voter;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { userPreferencesStore } = useStores();
  const openProfile = useOpenProfile();
  const { selectedLocale } = userPreferencesStore;
  const firstName = fullName?.first_name || '';
  const lastName = fullName?.last_name || '';
  return (
    <Touchable
      testID={`vote-modal-summary-member-${id}`}
      onPress={fullName ? () => openProfile(id) : undefined}
      style={styles.row}
    >
      <ProfileAvatar
        size={avatarSize}
        profileImage={profileImage?.[0]}
        initials={getInitials(firstName, lastName)}
      />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <MediumFont numberOfLines={1} style={styles.name}>
            {fullName ? `${firstName} ${lastName}` : t('field-types.vote.delete-user')}
          </MediumFont>
          <ExtraSmallFont style={styles.detail}>
            {getDateFormat(voteDate, selectedLocale.date_format, selectedLocale)}
          </ExtraSmallFont>
        </View>
        {fullName ? (
          <SmallFont numberOfLines={1} style={styles.detail}>
            {`${companyName || ''} • ${shownDepartment(department || '')}`}
          </SmallFont>
        ) : null}
      </View>
      {fullName ? <ArrowRightIcon fill={colors.icon.regentGray} /> : null}
    </Touchable>
  );
});
