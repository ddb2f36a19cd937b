/*
 * Draws the teams of the member store as a searchable list ordered by name. The store's array is
 * first narrowed and sorted, then goes through the search, and only the matches reach the rows.
 * The component observes the store, so another array of teams there passes through the same steps.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { renewTeams } from '@/live/loadTeams';
import { TEAM_NAME_EVERYONE, type TeamModel } from '@/model/people/TeamModel';
import { FlashList } from '@/platform/FlashList';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { useStores } from '@/stores/useStores';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { sortBy } from '@/utils/sortBy';
import { useSearch } from '@/utils/useSearch';
import { Team } from './Team';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { ...centredContent, flex: 1, padding: 16, paddingBottom: 0 },
  list: { flex: 1, marginTop: 16 },
}));

/**
 * A deleted_date with no date inside does not count as deleted. The filter makes a new array, so
 * sorting cannot reorder the store's own. Names are compared in lower case: "beta" and "Alpha" are
 * sorted by "beta" and "alpha".
 */
function getListedTeams(teams: TeamModel[]): TeamModel[] {
  const listed = teams.filter(
    ({ name, deleted_date: deleted }) => name !== TEAM_NAME_EVERYONE && !deleted?.date,
  );
  return sortBy(listed, ({ name = '' }) => name.toLowerCase());
}

/** The screen that lists the teams of the workspace. */
export const ManageTeams = observer(function ManageTeams() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { teams } = useStores().memberStore;
  useEffect(renewTeams, []);
  // Keyed on the array itself, so typing in the search does not filter and sort the teams again.
  const listed = useMemo(() => getListedTeams(teams), [teams]);
  // No matches count as a failed search only while something is typed. With no teams and no
  // search, the empty list is drawn instead.
  const [found, search, setSearch] = useSearch(listed, '', 'name');
  return (
    <KeyboardAvoidingView testID="manage-teams" style={styles.screen}>
      <View style={styles.content}>
        <SearchInput value={search} onInputChange={setSearch} placeholder={t('manage-teams.find-team')} />
        {search && found.length === 0 ? (
          <NoSearchResults isMarginTop />
        ) : (
          <FlashList
            data={found}
            keyExtractor={keyFromTop(({ id }) => id)}
            keyboardShouldPersistTaps="handled"
            style={styles.list}
            renderItem={({ item }) => <Team teamInfo={item} />}
          />
        )}
      </View>
    </KeyboardAvoidingView>
  );
});
