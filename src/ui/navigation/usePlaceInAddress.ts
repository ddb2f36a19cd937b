import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppLinkType } from '@/api/deepLinks';
import { pageAddress } from '@/platform/pageAddress';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';

/**
 * Shows the link of the open report or record in the browser's address bar, so that a reload comes back to it. Call it
 * in an observer component.
 */
export function usePlaceInAddress(recordId?: string): void {
  const { accountStore, reportStore } = useStores();
  const { currentSolution, currentApplication } = useRecordModalData();
  const { currentReport } = useCurrentSolution();
  const isPreview = useIsViewOnly();

  // The solution at once: the member may reload the page because its table is slow.
  const place = [accountStore.accountId, AppLinkType.solution, currentSolution.id];
  const isKnown = !isPreview && place.every(Boolean);
  if (currentApplication.id) place.push(currentApplication.id);
  // A linked record is in another application than the report.
  if (currentReport.id && currentReport.application === currentApplication.id) {
    place.push(currentReport.id, reportStore.getReportView(currentReport.id));
  }
  const query = recordId && currentApplication.id ? `?editRecord=${recordId}` : '';
  const path = isKnown ? `/${place.join('/')}${query}` : '/';

  // A record may have been opened from a list that has no address of its own, such as that of a day.
  const [before] = useState(() => (recordId ? pageAddress.current : '/'));
  const shown = useRef(path);
  useFocusEffect(
    useCallback(() => {
      shown.current = path;
      pageAddress.show(path);
    }, [path]),
  );
  useEffect(
    () => () => {
      // The screen below may have shown its own already.
      if (pageAddress.current === shown.current) pageAddress.show(before);
    },
    [before],
  );
}
