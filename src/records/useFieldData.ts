import { useLayoutEffect } from 'react';
import { quietly } from '@/api/api';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { hasTags, useTagFields } from '@/report-engine/useTagFields';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** Loads the options of the form's tags fields and columns, immediately if `shouldLoad` is true. */
export function useFieldData(shouldLoad: boolean) {
  const { recordStore, solutionStore } = useStores();
  const { modalKey, currentApplication, currentSolution } = useRecordModalData();
  const { fetchAllTagsLabel, fetchTagsBySolutionId } = useTagFields();

  const fetchTags = async () => {
    if (!currentApplication.structure.some(hasTags)) return;
    try {
      const tags = await fetchTagsBySolutionId(currentSolution.id);
      const ids = new Set(tags.map(({ id }) => id));
      // The platform gets those that were added in the form together with the record.
      const added = recordStore.recordModals
        .get(modalKey)
        ?.editModal.tags.filter(({ id, isNew }) => isNew && !ids.has(id));
      recordStore.setRecordModalTags(modalKey, [...tags, ...(added ?? [])]);
    } catch (error) {
      void ErrorReportingService.captureException(error, { solutionId: currentSolution.id });
    }
  };

  // A layout effect, because it must run before the fields' effects, which wait for it.
  useLayoutEffect(() => {
    if (!shouldLoad) return;
    // An open solution has loaded its tags. Elsewhere, such as in Starred, the cards of linked records need them too.
    if (!solutionStore.mainSolutionId) {
      fetchAllTagsLabel(quietly).catch((error: unknown) => ErrorReportingService.captureException(error));
    }
    recordStore.setRecordLoading(modalKey, true);
    void fetchTags().finally(() => recordStore.setRecordLoading(modalKey, false));
    // Once per form.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [shouldLoad, modalKey]);

  return { fetchTags };
}
