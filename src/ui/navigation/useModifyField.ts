/*
 * Puts a field's settings into the field store under a new modal key, then opens the sheet for it.
 * The route carries that key instead of the settings, along with the modal key and solution of the
 * current record data.
 */
import { Config } from '@/fields/Config';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { withoutMissing } from '@/model/fields/missingSettings';
import { CreateFieldScreens } from '@/navigation/routes';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { createModalKey } from './createModalKey';
import { useOpenSheet } from './useOpenSheet';

/** Opens the settings of a field of the current report's or form's table. */
export function useModifyField() {
  const { fieldStore } = useStores();
  const openSheet = useOpenSheet();
  const { currentApplication: application, currentSolution: solution, modalKey } = useRecordModalData();

  return (field: FieldModel) => {
    const { field_type: type, label, params, slug } = field;
    const fieldModalKey = createModalKey();
    fieldStore.closeModal();
    fieldStore.setCurrentFieldAction(FieldActions.modifyField);
    // The entry is stored before the sheet opens with its key. `name: type` stands after the
    // spread, so it wins over a `name` from `Config`.
    fieldStore.setFieldModals(fieldModalKey, {
      fieldType: { ...Config(type), name: type, label, params: withoutMissing(type, params), slug },
      currentApplication: application,
    });
    openSheet(CreateFieldScreens.main, {
      fieldModalKey,
      fieldAction: FieldActions.modifyField,
      modalKey,
      solution,
    });
  };
}
