import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { AddSolutionButton } from './AddSolutionButton';
import { Search } from './Search';

/** With no more solutions than this, the search is hidden. */
const LARGEST_LIST_WITHOUT_SEARCH = 6;

export const HomeHeaderButtons = observer(function HomeHeaderButtons() {
  const { memberStore, solutionListStore } = useStores();
  const { canAddSolution } = useWorkspacePermissions().permissions;
  const visibleSolutions = solutionListStore.solutions.filter((solution) => !solution.hidden);
  return (
    <View style={styles.row}>
      {visibleSolutions.length > LARGEST_LIST_WITHOUT_SEARCH ? (
        <Search activeTab="Home" marginRight={16} />
      ) : null}
      {canAddSolution && !memberStore.isMembersFetching ? <AddSolutionButton /> : null}
    </View>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', marginRight: 16 } });
