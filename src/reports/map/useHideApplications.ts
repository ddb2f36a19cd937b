import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useParams } from '@/navigation/useParams';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useLatest } from '@/utils/useLatest';

/** Hides the solution's applications and the "add record" button, to make room for a panel. Not in widgets. */
export function useHideApplications(isHidden: boolean) {
  const navigation = useNavigation();
  const { isScreenMode } = useCurrentSolution();
  const { hideApplications = false } = useParams('SolutionView');
  const current = useLatest(hideApplications);
  useEffect(() => {
    if (!isScreenMode || current.current === isHidden) return;
    navigation.setParams({ hideApplications: isHidden } as never);
  }, [navigation, isScreenMode, current, isHidden]);
}
