import { useEffect } from 'react';
import { useParams } from '@/navigation/useParams';
import { useSetParams } from '@/navigation/useSetParams';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useLatest } from '@/utils/useLatest';

/** Hides the solution's applications and the "add record" button, to make room for a panel. Not in widgets. */
export function useHideApplications(isHidden: boolean) {
  const setParams = useSetParams('SolutionView');
  const { isScreenMode } = useCurrentSolution();
  const { hideApplications = false } = useParams('SolutionView');
  const current = useLatest(hideApplications);
  useEffect(() => {
    if (!isScreenMode || current.current === isHidden) return;
    setParams({ hideApplications: isHidden });
  }, [setParams, isScreenMode, current, isHidden]);
}
