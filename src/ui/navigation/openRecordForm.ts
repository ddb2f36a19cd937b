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
  /** "push" opens a second form on top of an open one. */
  method?: NavigationMethod;
};

/**
 * Opens a record of the application in its form. Only the record's id is required.
 *
 * @param options `plenxContext` is the result of `useCurrentSolution`; omit it outside of a solution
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
