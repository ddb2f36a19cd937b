import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { FavoriteService } from '@/api/FavoriteService';
import { useTranslation } from '@/i18n/useTranslation';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { addOrRemoveFavorite } from '@/ui/favorites/addOrRemoveFavorite';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { KeyboardList } from '@/ui/lists/KeyboardList';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import type { HomeParams } from '../solutionRoutes';
import { AddSolutionButton } from './AddSolutionButton';
import { SolutionTab } from './SolutionTab';
import { useOpenSolution } from './useOpenSolution';

interface Props {
  list: SolutionModel[];
  /** The parameters with which the workspace was opened. */
  link?: HomeParams;
}

const useStyles = makeStyles(({ isTablet }) => ({
  content: { ...centredContent, paddingHorizontal: 16, paddingBottom: 24 },
  line: { marginHorizontal: -4 },
  tile: { width: isTablet ? '50%' : '100%', paddingHorizontal: isTablet ? 4 : 0, paddingBottom: 8 },
}));

/** The solutions as cards: one column on phones, two on tablets. */
export const SolutionContainer = observer(function SolutionContainer({ list, link }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const isTablet = useIsTablet();
  const { solutionListStore } = useStores();
  const { canAddSolution } = useWorkspacePermissions().permissions;
  const openSolution = useOpenSolution(link);
  // Read inside this observer, so that a change re-renders the list's items.
  const favorites = new Set(solutionListStore.favoritesSolutions);

  const toggleStar = (solutionId: string) => {
    const isStarred = favorites.has(solutionId);
    const { add, remove } = FavoriteService.Action;
    addOrRemoveFavorite(solutionId, StarredModel.solution, isStarred ? remove : add).catch((error: unknown) =>
      ErrorReportingService.captureException(error, { solutionId }),
    );
  };

  return (
    <KeyboardList
      // The number of columns cannot change.
      key={isTablet ? 'tablet' : 'phone'}
      data={list}
      extraData={favorites}
      numColumns={isTablet ? 2 : 1}
      keyExtractor={(solution) => solution.id}
      contentContainerStyle={styles.content}
      columnWrapperStyle={isTablet ? styles.line : undefined}
      renderItem={({ item }) => (
        <View style={styles.tile}>
          <SolutionTab
            name={item.name}
            iconName={item.logo_icon}
            iconColor={item.logo_color}
            membersCount={item.members_count}
            isFavorite={favorites.has(item.id)}
            onPress={() => openSolution(item.id)}
            onStarPress={() => toggleStar(item.id)}
          />
        </View>
      )}
      ListFooterComponent={
        canAddSolution && !solutionListStore.showAllSolutionsSearch ? (
          <AddSolutionButton
            title={t('solutions-list.add-solutions')}
            onPress={() => navigate(ModalScreens.solutionAdd)}
          />
        ) : undefined
      }
    />
  );
});
