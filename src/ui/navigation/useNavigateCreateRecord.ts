/*
 * Leads to the form of a new record, first giving it a blank entry in the record store unless the
 * caller has made one. The entry and the route share one modal key, which ties them together.
 */
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { navigate, push, replace } from '@/navigation/navigationRef';
import { RecordScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { createModalKey } from './createModalKey';
import type { CreateRecordRouteParams } from './recordRoutes';

const methods = { navigate, push, replace };

type Params = Omit<CreateRecordRouteParams, 'modalKey' | 'plenxContext'> & { modalKey?: string };

/** Opens the form of a new record. */
export function useNavigateCreateRecord() {
  const { recordStore } = useStores();
  const { currentApplication, plenxContext } = useCurrentSolution();

  return {
    /**
     * With a `linkedApplicationId`, the caller has already created the form's entry, for that application.
     */
    handleNavigateCreateRecord(params: Params, method: keyof typeof methods = 'navigate') {
      // A caller that passes `linkedApplicationId` should pass its entry's `modalKey` too, since a
      // key made here would have no entry.
      const modalKey = params.modalKey ?? createModalKey();
      if (!params.linkedApplicationId) {
        recordStore.setRecordModals(modalKey, { ...initialRecordModalData, currentApplication });
      }
      methods[method](RecordScreens.createRecord, { ...params, modalKey, plenxContext });
    },
  };
}
