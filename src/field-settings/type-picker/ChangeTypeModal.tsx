import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import type { FieldConfig } from '@/fields/FieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldType } from '@/model/fields/FieldType';
import { useParams } from '@/navigation/useParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import type { FieldFormValues } from '../generateField';
import { useFieldHook } from '../useFieldHook';
import { convertField } from './convertField';
import { getOfferedTypes } from './fieldCatalogue';
import { TypeList } from './TypeList';

const SHARE_OF_WINDOW = 0.7;

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** The values of the sheet's form. */
  getFieldValues: () => FieldFormValues;
};

/** Changes the type of the field in the sheet. Nothing is converted before the sheet is saved. */
export function ChangeTypeModal({ isVisible, onClose, getFieldValues }: Props) {
  const { height } = useWindowDimensions();
  return (
    <ModalWrapper
      testId="half-screen-modal"
      isVisible={isVisible}
      onClose={onClose}
      isDefaultPaddings={false}
      borderRadius={16}
      height={height * SHARE_OF_WINDOW}
    >
      <OtherTypes onClose={onClose} getFieldValues={getFieldValues} />
    </ModalWrapper>
  );
}

const OtherTypes = observer(function OtherTypes({ onClose, getFieldValues }: Omit<Props, 'isVisible'>) {
  const { t } = useTranslation();
  const { fieldsRegistryStore, fieldStore } = useStores();
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const { currentApplication: application } = useRecordModalData();
  const { fieldModalKey, fieldType, fieldLabel, isModifyField, shouldCreateField, structure } =
    useFieldHook();
  const { migratedFieldType = FieldType.textfield } = useParams('CreateField');
  const registry = fieldsRegistryStore.fieldsRegistry;
  const sections = useMemo(
    () =>
      getOfferedTypes({
        application,
        structure,
        isInSubItems: !shouldCreateField,
        migrations: isModifyField ? (registry[migratedFieldType]?.migrations ?? []) : undefined,
      }),
    [application, structure, shouldCreateField, isModifyField, registry, migratedFieldType],
  );

  const choose = (config: FieldConfig) => {
    onClose();
    const entry = fieldStore.fieldModals[fieldModalKey];
    if (!entry || config.name === fieldType.name) return;
    if (!isModifyField) {
      fieldStore.setFieldModals(fieldModalKey, { ...entry, fieldType: config });
      return;
    }
    const values = getFieldValues();
    const slug = fieldType.slug ?? '';
    const converted = convertField(
      { ...fieldType.params, ...values },
      fieldType.name,
      config,
      registry[config.name]?.params,
      entry.currentApplication?.id,
    );
    const { label, params } = converted;
    fieldStore.setFieldModals(fieldModalKey, {
      ...entry,
      fieldType: { ...config, label, params, slug },
      openedField: entry.openedField ?? entry.fieldType,
    });
    // Only this parameter: the others say which table and form the field belongs to.
    navigation.setParams({
      fieldToMigrateInstance: { ...converted, slug, label: fieldLabel },
    });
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
      <TypeList sections={sections} onChoose={choose} chosenType={fieldType.name} />
    </>
  );
});
