/*
 * Shows what a member's profile tells about them: dates, a text, three groups of tags, a biography
 * file and their teams. Most values come straight from `member`, while the tag labels go through
 * `filteredValues`. MemberTeams matches the member's team ids with the teams in the store and
 * opens a modal for the one pressed. Both components are observers, so they render again when
 * observable data they read, such as the store's teams, changes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { dateFormat, getDateFormat } from '@/fields/dates/getDateFormat';
import { shortDateFormat } from '@/fields/dates/profileDates';
import { asWallClock } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Tag } from '@/ui/choices/Tag';
import { startDownload } from '@/ui/files/startDownload';
import { icon, line } from '@/ui/icons/icons';
import { GrowingList } from '@/ui/lists/GrowingList';
import { Member } from '@/ui/members/Member';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { getInitials } from '@/utils/text';
import { ViewTeamModal } from '../teams/ViewTeamModal';
import { PreviewPage, PreviewSection } from './PreviewSection';
import { type PublicUserInfoType, usePublicProfile } from './usePublicProfile';

/**
 * Created once for the module. An icon component made during render would be a new type each time,
 * and React would mount it anew.
 */
const DocumentIcon = icon('DocumentIcon', line('M6 3h8l4 4v14H6zM14 3v4h4M9 12h6M9 16h6', 1.8), 16);

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 32,
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.border.alto,
  },
  fileName: { flexShrink: 1 },
}));

/**
 * Each name selects the labels, serves as the React key and ends the translation key of the title,
 * so a new kind needs a text under 'public-user-profile'. The sections appear in this order.
 */
const tagKinds: PublicUserInfoType[] = ['hobbies', 'certifications', 'skills'];

type Props = { member?: MemberModel; color: string };

/** What the member has told about themselves, and their teams. */
export const PublicProfileTab = observer(function PublicProfileTab({ member, color }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { filteredValues } = usePublicProfile();
  // Passed as a plain string, so PreviewSection gives it the style of a value.
  const noValue = t('public-user-profile.no-value');
  // Only the work anniversary follows the chosen locale's date format; the birthday has its own
  // short format.
  const { selectedLocale } = useStores().userPreferencesStore;
  // Both are stored as days at midnight UTC.
  const [birthday, anniversary] = [member?.dob?.date, member?.workAnniversary?.date];
  // The field is a list, but only its first file is offered for download.
  const biography = member?.biography?.[0];
  return (
    <PreviewPage>
      <PreviewSection title={t('public-user-profile.birthday')}>
        {(birthday && dateFormat(asWallClock(birthday), shortDateFormat)) || noValue}
      </PreviewSection>
      <PreviewSection title={t('public-user-profile.work-anniversary')}>
        {getDateFormat(anniversary, selectedLocale.date_format, selectedLocale)}
      </PreviewSection>
      <PreviewSection title={t('public-user-profile.about')}>{member?.aboutMe || noValue}</PreviewSection>
      {tagKinds.map((kind) => {
        // The labels double as React keys, so they have to be distinct within one kind. An empty
        // list shows the "no value" text in place of the row.
        const labels = filteredValues(kind, member);
        return (
          <PreviewSection key={kind} title={t(`public-user-profile.${kind}`)}>
            {labels.length === 0 ? (
              noValue
            ) : (
              <View style={styles.row}>
                <GrowingList>
                  {labels.map((label) => (
                    <Tag key={label} label={label} />
                  ))}
                </GrowingList>
              </View>
            )}
          </PreviewSection>
        );
      })}
      <PreviewSection title={t('public-user-profile.biography')}>
        {biography ? (
          <Touchable
            testID="biography-button"
            onPress={() => void startDownload(biography)}
            style={styles.file}
          >
            <DocumentIcon fill={color} />
            <SmallFont numberOfLines={1} style={[styles.fileName, { color }]}>
              {biography.metadata.filename}
            </SmallFont>
          </Touchable>
        ) : (
          noValue
        )}
      </PreviewSection>
      <PreviewSection title={t('public-user-profile.team')}>
        {member?.teams?.length ? <MemberTeams teamIds={member.teams} /> : noValue}
      </PreviewSection>
    </PreviewPage>
  );
});

/** The member's teams; a press lists the members of one. */
const MemberTeams = observer(function MemberTeams({ teamIds }: { teamIds: string[] }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { memberStore } = useStores();
  // This one state is both the selection and the modal's visibility: the modal is open while it
  // holds a team's id, and closing puts back the initial value.
  const [openTeamId, setOpenTeamId] = useState('');
  // A set keeps the lookup cheap for each team in the store, and an id listed twice makes no
  // difference.
  const ids = new Set(teamIds);
  // The order is the store's, not that of `teamIds`, and ids the store does not have drop out: ids
  // ['a', 'b'] with the stored teams b and c leave only b.
  const teams = memberStore.teams.filter(({ id }) => ids.has(id));
  // The parent has checked only that there are ids, so this covers the case that none of them
  // matches a stored team. It stands after the hooks, as React needs them called in the same order
  // on each render.
  if (teams.length === 0) return <SmallFont>{t('public-user-profile.no-value')}</SmallFont>;
  return (
    <View style={styles.row}>
      <GrowingList>
        {teams.map(({ id, name = '' }) => (
          <Touchable key={id} testID={`profile-team-${name}`} onPress={() => setOpenTeamId(id)}>
            <Member shouldShowName firstName={name} initials={getInitials(name)} />
          </Touchable>
        ))}
      </GrowingList>
      <ViewTeamModal
        isVisible={openTeamId !== ''}
        selectedCompany={openTeamId}
        closeModal={() => setOpenTeamId('')}
      />
    </View>
  );
});
