import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import type { FieldConfig } from '@/fields/FieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import { FieldType } from '@/model/fields/FieldType';
import { Modal } from '@/model/records/Modal';
import { CreateFieldScreens } from '@/navigation/routes';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { createModalKey } from '@/ui/navigation/createModalKey';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import type { FieldTypeModalProps } from '@/ui/registers/fieldParts';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { waitForClosing } from '@/ui/sheets/waitForClosing';
import { getOfferedTypes } from './fieldCatalogue';
import { TypeList } from './TypeList';

/**
 * The types for a new field. Several screens have this sheet, and share the store value that opens it: only that of the
 * screen in front shows.
 */
export const FieldTypeModal = observer(function FieldTypeModal(props: FieldTypeModalProps) {
  const { fieldStore } = useStores();
  const isFocused = useIsFocused();
  const close = () => {
    fieldStore.closeModal();
    // The next field may be added from somewhere else than a column's menu.
    fieldStore.setShouldAddPrevSiblingSlug(false);
  };
  return (
    <FormSheetModal
      testID="field-types"
      closeOnSwipe={false}
      isVisible={isFocused && fieldStore.currentModal === Modal.fieldTypes}
      onClose={close}
    >
      <NewFieldTypes {...props} onClose={close} />
    </FormSheetModal>
  );
});

const NewFieldTypes = observer(function NewFieldTypes({
  shouldCreateField = true,
  fieldsStructure,
  excludeFieldTypes,
  onClose,
}: FieldTypeModalProps & { onClose: () => void }) {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const { currentApplication: application, currentSolution: solution, modalKey } = useRecordModalData();
  const openSheet = useOpenSheet('push');
  const structure = fieldsStructure ?? application.structure;
  const sections = useMemo(
    () =>
      getOfferedTypes({
        application,
        structure,
        isInSubItems: !shouldCreateField,
        excluded: excludeFieldTypes,
      }),
    [application, structure, shouldCreateField, excludeFieldTypes],
  );

  const choose = async (config: FieldConfig) => {
    // A second press before the list has closed would add another field.
    if (fieldStore.currentModal !== Modal.fieldTypes) return;
    fieldStore.closeModal();
    // Every table has a hidden auto number, which only needs to be shown.
    const showsHidden = config.name === FieldType.autonumberfield && shouldCreateField;
    const fieldAction = showsHidden ? FieldActions.modifyField : FieldActions.addNewField;
    const below = Object.values(fieldStore.fieldModals).at(-1)?.fieldType;
    // The sheet keeps the place: columns that are added or opened in it share these store values.
    const originSlug = fieldStore.shouldAddPrevSiblingSlug ? fieldStore.currentFieldSlug : undefined;
    fieldStore.setShouldAddPrevSiblingSlug(false);
    const fieldModalKey = createModalKey();
    fieldStore.setFieldModals(fieldModalKey, { fieldType: config });
    await waitForClosing();
    openSheet(CreateFieldScreens.main, {
      fieldModalKey,
      fieldAction,
      shouldCreateField,
      originSlug,
      fieldsStructure,
      modalKey,
      solution,
      previousFieldType: { name: below?.name, slug: below?.slug },
    });
  };
  return (
    <>
      <ModalHeader
        title={t('solutions.field-type.title')}
        leftComponent="none"
        rightComponent="done"
        rightComponentAction={onClose}
      />
      <TypeList sections={sections} onChoose={(config) => void choose(config)} />
    </>
  );
});
