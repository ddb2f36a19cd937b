import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { loadFavorites } from '@/live/loadFavorites';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { Illustration } from '@/ui/icons/illustrations';
import { SolutionList } from './SolutionList';

export const SolutionFavorites = observer(function SolutionFavorites() {
  const { t } = useTranslation();
  const { solutionListStore } = useStores();
  const [solutions] = useState(() =>
    computed(() => {
      const favorites = new Set(solutionListStore.favoritesSolutions);
      return solutionListStore.solutions.filter(
        (solution) => favorites.has(solution.id) && !solution.hidden && !solution.delete_date,
      );
    }),
  );
  return (
    <SolutionList
      source={solutions.get()}
      isLoading={solutionListStore.areFavoritesLoading}
      onRetry={solutionListStore.haveFavoritesFailed ? () => void withBusy(() => loadFavorites()) : undefined}
      emptyTitle={t('home.favorite-empty-title')}
      emptySubtitle={t('home.favorite-empty-label')}
      emptyImage={<Illustration sign="star" />}
    />
  );
});
