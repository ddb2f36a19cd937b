import { useNavigation } from '@react-navigation/native';
import { reaction } from 'mobx';
import { useEffect, useRef } from 'react';
import { isIOS } from '@/platform/device';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import type { RecordForm } from '../form/RecordForm';
import { useCloseConfirmationAlert } from './useCloseConfirmationAlert';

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
  const latest = useRef({ ask, isOpenedFromForm: previousApplicationId !== '' });
  useEffect(() => {
    latest.current = { ask, isOpenedFromForm: previousApplicationId !== '' };
  });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        // Signing out or changing the workspace replaces all screens: there is nobody left to save for.
        if (form.hasChanges && action.type !== 'RESET') {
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
    [navigation, form, recordStore],
  );

  // The system's own swipe cannot be held back once it has begun.
  useEffect(() => {
    if (!isIOS) return;
    return reaction(
      () => form.hasChanges,
      (hasChanges) => navigation.setOptions({ gestureEnabled: !hasChanges }),
    );
  }, [navigation, form]);
}
