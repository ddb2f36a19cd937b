import { type NavigationAction, type NavigationState, useNavigation } from '@react-navigation/native';
import { reaction } from 'mobx';
import { useEffect } from 'react';
import { GeneralScreen } from '@/navigation/routes';
import { isIOS } from '@/platform/device';
import { holdPage } from '@/platform/holdPage';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';
import type { RecordForm } from '../form/RecordForm';
import { useCloseConfirmationAlert } from './useCloseConfirmationAlert';

/**
 * Signing out or changing the workspace replaces all screens: there is nobody left to save for. A link that is
 * followed replaces them too, but by the start screen alone.
 */
function endsSession({ type, payload }: NavigationAction): boolean {
  if (type !== 'RESET') return false;
  const { routes = [] } = (payload ?? {}) as Partial<NavigationState>;
  return routes.at(-1)?.name !== GeneralScreen.root;
}

/**
 * Guards every way out of the form, be it a button, a back key or a press beside the sheet: with changes it
 * asks first.
 */
export function useLeaveConfirmation(form: RecordForm, save: () => void) {
  const { recordStore } = useStores();
  const { isCreateRecord, previousApplicationId } = useRecordModalData();
  const navigation = useNavigation();
  const { showCloseConfirmationAlert } = useCloseConfirmationAlert();

  const ask = (leave: () => void) => {
    // A new record can be saved only when nothing is missing.
    const canSave = !isCreateRecord || form.isValid;
    showCloseConfirmationAlert(leave, canSave ? save : undefined);
  };
  const latest = useLatest({ ask, isOpenedFromForm: previousApplicationId !== '' });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        // The form closes by itself once it is saved.
        if (form.isSubmitting && !endsSession(action)) {
          event.preventDefault();
          return;
        }
        if (form.hasChanges && !endsSession(action)) {
          event.preventDefault();
          latest.current.ask(() => {
            form.reset();
            navigation.dispatch(action);
          });
          return;
        }
        if (latest.current.isOpenedFromForm) return;
        recordStore.clearModalBulkRecords();
        recordStore.clearRecordRelatedRecords();
      }),
    [navigation, form, recordStore, latest],
  );

  // The system's own swipe and the end of the page cannot be held back once they have begun.
  useEffect(() => {
    let release = () => {};
    const stop = reaction(
      () => form.hasChanges,
      (hasChanges) => {
        release();
        release = hasChanges ? holdPage() : () => {};
        if (isIOS) navigation.setOptions({ gestureEnabled: !hasChanges });
      },
    );
    return () => {
      stop();
      release();
    };
  }, [navigation, form]);
}
