/*
 * Offers the other types for the field in the sheet and puts the chosen one into the sheet's entry
 * in the field store. What was entered so far is appended to the list of edits in that entry, so
 * each further change of type has the whole history to work from. New and stored fields take
 * different paths: the first record only what was typed, the second all values and the standards.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useMemo } from 'react';
import { useFormContext } from 'react-hook-form';
import { useWindowDimensions } from 'react-native';
import type { FieldConfig } from '@/fields/FieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import type { FieldFormValues } from '../generateField';
import { FieldSheetContext, useFinishEditors } from '../sheet/FieldSheetContext';
import { useFieldHook } from '../useFieldHook';
import { changeNewType, changeType } from './changeType';
import { getOfferedTypes } from './fieldCatalogue';
import { TypeList } from './TypeList';

const SHARE_OF_WINDOW = 0.7;

type Props = {
  isVisible: boolean;
  onClose: () => void;
};

/** Changes the type of the field in the sheet. Nothing is converted before the sheet is saved. */
export const ChangeTypeModal = observer(function ChangeTypeModal({ isVisible, onClose }: Props) {
  const { height } = useWindowDimensions();
  const finishEditors = useFinishEditors();
  return (
    <ModalWrapper
      testId="half-screen-modal"
      isVisible={isVisible}
      onClose={onClose}
      isDefaultPaddings={false}
      borderRadius={16}
      height={height * SHARE_OF_WINDOW}
    >
      <OtherTypes onClose={onClose} finishEditors={finishEditors} />
    </ModalWrapper>
  );
});

type ContentProps = Pick<Props, 'onClose'> & { finishEditors: () => Promise<boolean> };

const OtherTypes = observer(function OtherTypes({ onClose, finishEditors }: ContentProps) {
  const { t } = useTranslation();
  const { fieldsRegistryStore, fieldStore } = useStores();
  const { currentApplication: application } = useRecordModalData();
  const { fieldModalKey, fieldType, openedField, isModifyField, shouldCreateField, structure } =
    useFieldHook();
  const { standards } = useContext(FieldSheetContext);
  const { getValues, getFieldState } = useFormContext<FieldFormValues>();
  const registry = fieldsRegistryStore.fieldsRegistry;
  // Undefined for a new field, which therefore passes no list of migrations.
  const storedType = isModifyField ? openedField?.name : undefined;
  // A stored field passes its own type first, followed by the migrations the registry lists for
  // it. This keeps the way back to the stored type after another was chosen. Without a registry
  // entry the list is just the stored type.
  const sections = useMemo(
    () =>
      getOfferedTypes({
        application,
        structure,
        isInSubItems: !shouldCreateField,
        migrations: storedType && [storedType, ...(registry[storedType]?.migrations ?? [])],
      }),
    [application, structure, shouldCreateField, registry, storedType],
  );

  const choose = async (config: FieldConfig) => {
    // The list closes first, whatever comes of the choice.
    onClose();
    // Choosing the present type changes nothing. The editors are finished before the values are
    // read below, and if they return false the type stays as it is.
    if (config.name === fieldType.name || !(await withBusy(finishEditors))) return;
    // Read after the wait, so that the edits are added to the entry as it is now. It may be gone
    // by then, and there is nothing left to change.
    const entry = fieldStore.fieldModals[fieldModalKey];
    if (!entry) return;
    const sheet = { opened: fieldType, edited: fieldType };
    if (!isModifyField || !openedField) {
      // Only fields the user touched count, so the suggestions of the old type are not taken for
      // input. If just the name was typed, the values are `{ label: 'Cost' }`; if nothing was,
      // they are `{ label: '' }`.
      const typed = Object.entries(getValues()).filter(([name]) => getFieldState(name as 'label').isDirty);
      const edits = [
        ...(entry.edits ?? []),
        { ...sheet, values: { label: '', ...Object.fromEntries(typed) } },
      ];
      const changed = changeNewType(config, edits, registry);
      fieldStore.setFieldModals(fieldModalKey, { ...entry, fieldType: changed, edits });
      return;
    }
    // Here all values are kept, touched or not, with the standards as a plain object.
    const edit = { ...sheet, values: getValues(), standards: Object.fromEntries(standards) };
    const edits = [...(entry.edits ?? []), edit];
    // Starts from the stored field, not from the type shown last, and gets all edits in order: on
    // the third change, three of them.
    const changed = changeType(openedField, config, edits, registry, entry.currentApplication?.id);
    // `openedField` stays in the entry, since the next change of type starts from it again.
    fieldStore.setFieldModals(fieldModalKey, { ...entry, fieldType: changed, openedField, edits });
  };
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('solutions.field-type.change-field-title')}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={onClose}
      />
      <TypeList sections={sections} onChoose={(config) => void choose(config)} chosenType={fieldType.name} />
    </>
  );
});
