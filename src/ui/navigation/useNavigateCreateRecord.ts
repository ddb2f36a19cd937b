import { initialRecordModalData } from '@/model/records/RecordModalData';
import { navigate, push } from '@/navigation/navigationRef';
import { RecordScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { createModalKey } from './createModalKey';
import type { NavigationMethod } from './navigateEditRecord';
import type { CreateRecordRouteParams } from './recordRoutes';

type Params = Omit<CreateRecordRouteParams, 'modalKey' | 'plenxContext'> & { modalKey?: string };

/** Opens the form of a new record. */
export function useNavigateCreateRecord() {
  const { recordStore } = useStores();
  const { currentApplication, plenxContext } = useCurrentSolution();

  return {
    /**
     * With a `linkedApplicationId`, the caller has already created the form's entry, for that application.
     */
    handleNavigateCreateRecord(params: Params, method: NavigationMethod = 'navigate') {
      const modalKey = params.modalKey ?? createModalKey();
      if (!params.linkedApplicationId) {
        recordStore.setRecordModals(modalKey, { ...initialRecordModalData, currentApplication });
      }
      const open = method === 'push' ? push : navigate;
      open(RecordScreens.createRecord, { ...params, modalKey, plenxContext });
    },
  };
}
