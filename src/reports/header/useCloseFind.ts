import { LayoutAnimation } from 'react-native';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';

/** Closes the search bar of the current report and clears the search. */
export function useCloseFind() {
  const { findRecordStore, highlightedFieldsStore } = useStores();
  const { reportId } = useSolutionIdContext();
  return () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    findRecordStore.clearFindQuery(reportId);
    highlightedFieldsStore.clear(reportId);
    findRecordStore.setIsFindOpened(reportId, false);
  };
}
