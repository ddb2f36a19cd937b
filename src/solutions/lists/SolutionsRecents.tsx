import { useFocusEffect } from '@react-navigation/native';
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { Illustration } from '@/ui/icons/illustrations';
import { filterMap } from '@/utils/lists';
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

  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const load = useCallback(() => {
    const request = async () => {
      try {
        solutionListStore.setRecentSolutions(await SolutionService.getRecentSolutions());
        setState('loaded');
      } catch (error) {
        setState('failed');
        throw error;
      }
    };
    // Show a loading indicator only while the list is empty; otherwise, refresh in the background.
    if (solutions.get().length === 0) void withBusy(request);
    else request().catch(ErrorReportingService.captureException);
  }, [solutionListStore, solutions]);
  useFocusEffect(load);

  return (
    <SolutionList
      source={solutions.get()}
      isLoading={state === 'loading'}
      onRetry={state === 'failed' ? load : undefined}
      emptyTitle={t('home.recents-empty-title')}
      emptySubtitle={t('home.recents-empty-label')}
      emptyImage={<Illustration sign="check" />}
    />
  );
});
