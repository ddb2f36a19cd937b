import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { FlatList, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import { useStores } from '@/stores/useStores';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useSearch } from '@/utils/useSearch';
import { Voter } from './Voter';

const useStyles = makeStyles(() => ({
  screen: { flex: 1 },
  search: { paddingVertical: 10, paddingHorizontal: 16 },
  list: { paddingVertical: 8 },
}));

/** The screen that lists the voters. The vote control sets them in the store before it opens this. */
export const VoteSummary = observer(function VoteSummary() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { memberStore, voteSummaryStore } = useStores();
  const { voteSummaryMembers } = voteSummaryStore;
  const { membersById } = memberStore;
  // Who has joined since the app was started is loaded only now.
  const voters = useMemo(
    () => voteSummaryMembers.map((voter) => ({ ...voter, ...membersById.get(voter.id) })),
    [voteSummaryMembers, membersById],
  );
  const [found, search, setSearch] = useSearch(voters, '', undefined, filterMembersByName);
  const finish = () => {
    navigation.goBack();
    voteSummaryStore.setVoteModalSummary([]);
  };
  return (
    <View style={styles.screen}>
      <ModalHeader
        leftComponent="none"
        customTitle={
          <MediumBoldFont testID={`vote-modal-summary-count-${voters.length}`} accessibilityRole="header">
            {`${t('field-types.vote.control.vote-summary')} (${voters.length})`}
          </MediumBoldFont>
        }
        rightComponent="done"
        rightComponentAction={finish}
      />
      <View style={styles.search}>
        <SearchInput
          value={search}
          onInputChange={setSearch}
          placeholder={t('field-types.vote.control.find-member')}
        />
      </View>
      <HeaderDivider />
      <FlatList
        data={found}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Voter voter={item} />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </View>
  );
});
