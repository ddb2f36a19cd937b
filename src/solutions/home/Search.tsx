import { observer } from 'mobx-react-lite';
import { LayoutAnimation } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useFavorite } from '@/ui/favorites/useFavorite';
import { SearchIcon } from '@/ui/icons/icons';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  /** The tab whose search the button opens. */
  activeTab: 'Home' | 'Starred';
  marginRight?: number;
}

/** The search button in the header of the home and starred tabs. */
export const Search = observer(function Search({ activeTab, marginRight = 0 }: Props) {
  const { t } = useTranslation();
  const { main } = useTheme().currentTheme.colors;
  const { solutionListStore } = useStores();
  const { getFavorites } = useFavorite();

  const toggle = () => {
    if (solutionListStore.showAllSolutionsSearch) solutionListStore.setIsAllSolutionsSearchShow(false);
    else if (activeTab === 'Home') solutionListStore.setIsAllSolutionsSearchShow(true);
    else if (getFavorites.length > 0) solutionListStore.setIsStarredSearchShow(true);
    else return;
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  };

  return (
    <Touchable accessibilityLabel={t('common.search')} hitSlop={12} onPress={toggle} style={{ marginRight }}>
      <SearchIcon size={22} fill={main.light} />
    </Touchable>
  );
});
