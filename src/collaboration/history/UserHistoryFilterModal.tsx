/*
 * Offers the members found in the current history, with a first row that stands for all of them.
 * The ids come from the history store and are matched with the member store, and the choice is
 * written back to the history store before the sheet closes. Closing the sheet in another way
 * leaves the filter as it was.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { useStores } from '@/stores/useStores';
import { MemberRow } from '@/ui/members/MemberRow';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChooserLoader, ChooserSheet } from '@/ui/sheets/ChooserSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { filterMap } from '@/utils/lists';

/**
 * With four members there is no search box; the fifth brings it, as 5 > 4.
 */
const MOST_MEMBERS_WITHOUT_SEARCH = 4;

/** Aligns the first row's text and mark with those of the members, who have an avatar. */
const useStyles = makeStyles(() => ({ allMembers: { marginLeft: 24, marginRight: -16 } }));

type Props = { isVisible: boolean; onClose: () => void };

/** Chooses the member whose entries are shown. */
export const UserHistoryFilterModal = observer(function UserHistoryFilterModal({
  isVisible,
  onClose,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { activityHistoryStore, memberStore } = useStores();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  // A falsy filterByUser means that no member is chosen, which is why the first row is then marked
  // as selected.
  const { availableUserIdsInFilter: ids, filterByUser } = activityHistoryStore;
  const { membersById } = memberStore;
  // The order follows the first e-mail address, not the name shown in the row. Members without an
  // address compare as empty text and so come first. The list is worked out again when either
  // store hands out another object for ids or membersById.
  const members = useMemo(
    () =>
      filterMap(ids, (id) => membersById.get(id)).sort((a, b) =>
        (a.email?.[0] ?? '').localeCompare(b.email?.[0] ?? ''),
      ),
    [ids, membersById],
  );
  // Shared by all the rows: a member's id narrows the history to that member, and an empty id
  // removes the filter.
  const choose = (id: string) => {
    activityHistoryStore.setFilterByUser(id);
    onClose();
  };
  // The loader takes the place of the list only while members are being fetched and none can be
  // shown yet; members already known stay visible during a fetch.
  return (
    <ChooserSheet
      testID="history-filter"
      isVisible={isVisible}
      onClose={onClose}
      title={t('activity-history.filter')}
      items={members}
      placeholder={memberStore.isMembersFetching && members.length === 0 ? <ChooserLoader /> : undefined}
      keyOf={({ id }) => id}
      nameOf={getShownName}
      hasSearch={members.length > MOST_MEMBERS_WITHOUT_SEARCH}
      firstRow={
        <View style={styles.allMembers}>
          <ChoiceRow
            title={t('activity-history.all-members')}
            isSelected={!filterByUser}
            color={color}
            onPress={() => choose('')}
          />
        </View>
      }
      renderItem={(member) => (
        <MemberRow
          member={member}
          isSelected={member.id === filterByUser}
          color={color}
          onPress={() => choose(member.id)}
        />
      )}
    />
  );
});
