import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Illustration } from '@/ui/icons/illustrations';
import { filterMap } from '@/utils/lists';
import { useLoadOnFocus } from '../useLoadOnFocus';
import { SolutionList } from './SolutionList';

/** Includes hidden solutions, because the member has used them recently. */
export const SolutionsRecents = observer(function SolutionsRecents() {
  const { t } = useTranslation();
  const { solutionListStore } = useStores();
  const [solutions] = useState(() =>
    computed(() =>
      filterMap(solutionListStore.recentSolutions, (id) => {
        const solution = solutionListStore.solutionsById.get(id);
        return solution?.delete_date ? null : solution;
      }),
    ),
  );

  const { isLoading, hasFailed, retry } = useLoadOnFocus(
    async () => solutionListStore.setRecentSolutions(await SolutionService.getRecentSolutions()),
    () => solutions.get().length > 0,
  );

  return (
    <SolutionList
      source={solutions.get()}
      isLoading={isLoading}
      onRetry={hasFailed ? retry : undefined}
      emptyTitle={t('home.recents-empty-title')}
      emptySubtitle={t('home.recents-empty-label')}
      emptyImage={<Illustration sign="check" />}
    />
  );
});
