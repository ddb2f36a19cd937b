import { Config } from '@/fields/Config';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { navigate } from '@/navigation/navigationRef';
import { CreateFieldScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { createModalKey } from './createModalKey';

/** Opens the settings of a field of the current report's or form's table. Call it inside `observer`. */
export function useModifyField() {
  const { fieldStore } = useStores();
  const { plenxContext } = useCurrentSolution();
  const { currentApplication: application, currentSolution: solution, modalKey } = useRecordModalData();

  return (field: FieldModel) => {
    const { field_type: type, label, params, slug } = field;
    const fieldModalKey = createModalKey();
    fieldStore.closeModal();
    fieldStore.setCurrentFieldAction(FieldActions.modifyField);
    fieldStore.setFieldModals(fieldModalKey, {
      fieldType: { ...Config(type), name: type, label, params, slug },
      isVisible: false,
      currentApplication: application,
    });
    navigate(CreateFieldScreens.main, {
      plenxContext,
      fieldModalKey,
      fieldAction: FieldActions.modifyField,
      fieldToMigrateInstance: field,
      migratedFieldType: type,
      modalKey,
      recordModalKey: modalKey,
      solution,
      application,
      fieldsStructure: application.structure,
    });
  };
}
