import { initialRecordModalData } from '@/model/records/RecordModalData';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { getStores } from '@/stores/getStores';
import { defaultContext } from '@/stores/SolutionIdContext';
import { createModalKey } from './createModalKey';
import { navigateEditRecord, type NavigationMethod } from './navigateEditRecord';
import type { EditRecordRouteParams } from './recordRoutes';

type Options = Partial<
  Omit<EditRecordRouteParams, 'modalKey' | 'currentRecord' | 'applicationId' | 'solution'>
> & {
  /** "push" opens a second form above one that is already open. */
  method?: NavigationMethod;
};

/**
 * Opens a record of the application in its form. The record may be no more than its id.
 *
 * @param options `plenxContext` is what `useCurrentSolution` gives; outside a solution it can be left out
 */
export function openRecordForm(
  record: EditRecordRouteParams['currentRecord'],
  application: ApplicationModel,
  solution: SolutionModel,
  { method, ...options }: Options = {},
) {
  const modalKey = createModalKey();
  getStores().recordStore.setRecordModals(modalKey, {
    ...initialRecordModalData,
    isLoading: false,
    currentApplication: application,
  });
  const plenxContext = { ...defaultContext, solutionId: solution.id, applicationId: application.id };
  navigateEditRecord(
    { plenxContext, ...options, currentRecord: record, applicationId: application.id, solution, modalKey },
    method,
  );
}
