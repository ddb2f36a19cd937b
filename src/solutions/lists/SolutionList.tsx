import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { SolutionService } from '@/api/SolutionService';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { EmptyListPlaceholder } from '@/ui/feedback/EmptyListPlaceholder';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { groundColor } from '@/ui/theme/groundColor';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useSearch } from '@/utils/useSearch';
import type { HomeParams } from '../solutionRoutes';
import { NavigationAccountHeader } from './NavigationAccountHeader';
import { Search } from './Search';
import { SolutionContainer } from './SolutionContainer';
import { solutionFilter } from './solutionFilter';

interface Props {
  /** Memoise it: a new array re-renders the list. */
  source: SolutionModel[];
  /** Whether the source is not known yet. */
  isLoading?: boolean;
  link?: HomeParams;
  emptyTitle: string;
  emptySubtitle: string;
  emptyImage: ReactNode;
  /** Loads the source again, after it failed to load. */
  onRetry?: () => void;
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: groundColor(theme) },
  noResults: { marginTop: 30 },
}));

/** The shared content of the three home tabs: the workspace's name, the search and the solutions. */
export const SolutionList = observer(function SolutionList({
  source,
  isLoading = false,
  link,
  emptyTitle,
  emptySubtitle,
  emptyImage,
  onRetry,
}: Props) {
  const styles = useStyles();
  const isFocused = useIsFocused();
  const { accountStore, solutionListStore } = useStores();
  const [found, query, setQuery] = useSearch(source, '', undefined, solutionFilter);

  const closeSearch = useCallback(() => {
    setQuery('');
    solutionListStore.setIsAllSolutionsSearchShow(false);
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  }, [setQuery, solutionListStore]);
  useFocusEffect(closeSearch);

  const loadAgain = () =>
    withBusy(() =>
      loadBeneathPushes(
        [WebsocketType.solution],
        () => SolutionService.getSolutions(),
        solutionListStore.setSolutions,
      ),
    );

  const retry = solutionListStore.hasFailedToLoad ? () => void loadAgain() : onRetry;
  const isSearching = isFocused && source.length > 0 && solutionListStore.showAllSolutionsSearch;
  return (
    <View style={styles.screen}>
      <NavigationAccountHeader
        title={accountStore.currentAccount?.name}
        action={() => accountStore.handleModal(true)}
      />
      {isSearching ? <Search query={query} setQuery={setQuery} onCancelPress={closeSearch} /> : null}
      {isSearching && query && found.length === 0 ? (
        <View style={styles.noResults}>
          <NoSearchResults />
        </View>
      ) : null}
      {retry ? <LoadFailure onRetry={retry} /> : null}
      {source.length > 0 ? <SolutionContainer list={found} link={link} /> : null}
      {source.length === 0 && !isLoading && !retry ? (
        <EmptyListPlaceholder withPadding title={emptyTitle} subtitle={emptySubtitle} image={emptyImage} />
      ) : null}
    </View>
  );
});
