import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { dateAgoTransformer } from '@/fields/dates/relativeDates';
import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useUserField } from '@/stores/useUserField';
import { Touchable } from '@/ui/buttons/Touchable';
import { DropdownIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { CreatedUpdatedStatus } from '@/ui/records/CreatedUpdatedStatus';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { UserHistoryFilterModal } from './UserHistoryFilterModal';

const useStyles = makeStyles(({ colors }) => ({
  panel: { paddingTop: 16, paddingHorizontal: 16, paddingBottom: 16 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  filter: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontWeight: '500', color: colors.texts.inputText },
  activity: { color: colors.texts.gray },
  divider: { marginTop: 12, marginBottom: 6 },
}));

/** Shows whose entries are listed, the day of the last one, and who created the record. */
export const ActivityControlPanel = observer(function ActivityControlPanel({
  lastActivity,
}: {
  /** The time of the newest entry shown. */
  lastActivity?: string;
}) {
  const styles = useStyles();
  const { t } = useTranslation();
  useToday();
  const { filterByUser } = useStores().activityHistoryStore;
  const { getMemberData } = useUserField();
  const { currentRecord } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  const { first_name: firstName = '', last_name: lastName = '' } = getMemberData(filterByUser);
  const created = currentRecord?.first_created;
  const creator = getMemberData(created?.by ?? '');
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <Touchable
          testID="history-filter-button"
          hitSlop={12}
          onPress={() => setIsFilterOpen(true)}
          style={styles.filter}
        >
          <MediumFont numberOfLines={1} style={styles.name}>
            {filterByUser ? `${firstName} ${lastName}`.trim() : t('activity-history.all-members')}
          </MediumFont>
          <DropdownIcon width={10} height={8} fill={adaptiveSolutionColor} />
        </Touchable>
        <SmallFont style={styles.activity}>
          {`${t('activity-history.last-activity')}: ${dateAgoTransformer(lastActivity ?? new Date())}`}
        </SmallFont>
      </View>
      <ThinDivider style={styles.divider} />
      {created ? (
        <CreatedUpdatedStatus
          type="firstCreated"
          id={created.by}
          firstName={creator.first_name}
          lastName={creator.last_name}
          date={created.on}
        />
      ) : null}
      <UserHistoryFilterModal isVisible={isFilterOpen} onClose={() => setIsFilterOpen(false)} />
    </View>
  );
});
