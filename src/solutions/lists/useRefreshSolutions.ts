import { useState } from 'react';
import { FavoriteService } from '@/api/FavoriteService';
import { SolutionService } from '@/api/SolutionService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';

/** Asks for the solutions and stars again when a list is pulled down. */
export function useRefreshSolutions() {
  const { solutionListStore } = useStores();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const refresh = async () => {
    setIsRefreshing(true);
    try {
      const [solutions, favorites] = await Promise.all([
        SolutionService.getSolutions(),
        FavoriteService.get(),
      ]);
      solutionListStore.setSolutions(solutions);
      solutionListStore.setFavoritesResponse(favorites);
    } catch (error) {
      void ErrorReportingService.captureException(error);
    } finally {
      setIsRefreshing(false);
    }
  };

  return { isRefreshing, refresh };
}
