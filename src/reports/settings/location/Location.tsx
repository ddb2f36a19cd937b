import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Config } from '@/fields/Config';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { CreateFieldScreens, ModalScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { changeWindow, useIsUntouched } from '@/report-engine/useChangeReport';
import { hasField } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { createModalKey } from '@/ui/navigation/createModalKey';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { AddFieldErrorBox } from '../AddFieldErrorBox';
import { FieldButton } from '../FieldButton';
import { SettingSection } from '../SettingSection';
import { SettingsEditor } from '../SettingsEditor';
import { useLocation } from '../useLocation';
import { useSaveOrCreate } from '../useSaveOrCreate';

const useStyles = makeStyles(() => ({ content: { padding: 16 } }));

const findAddressFields = (structure: readonly FieldModel[]) =>
  structure.filter((field) => field.field_type === FieldType.addressfield);

/** Selects the address field that places a map's records, and creates the map if there is none yet. */
export const Location = observer(function Location() {
  const params = useParams('Location');
  const styles = useStyles();
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { applicationListStore, fieldStore } = useStores();
  const { applicationId, currentApplication } = useCurrentSolution();
  const { reportLocationField } = useLocation();
  const { isNew, save } = useSaveOrCreate(params);
  const isUntouched = useIsUntouched();
  const [opened] = useState(reportLocationField);
  const [field, setField] = useState(opened);
  const addressFields = findAddressFields(currentApplication.structure);

  const confirm = async () => {
    if (!isNew && isUntouched(field, opened)) return;
    const selectedFieldSlug = field && hasField(applicationId, field.slug) ? field.slug : undefined;
    await save(changeWindow('locationByWindow', () => ({ selectedFieldSlug })));
  };
  const chooseField = () =>
    openSheet(ModalScreens.chooseField, {
      headerTitle: 'location.picker-header',
      fieldList: addressFields,
      activeField: field,
      emptySelection: false,
      onFieldSelect: setField,
    });
  const addField = () => {
    const fieldModalKey = createModalKey();
    fieldStore.setFieldModals(fieldModalKey, { fieldType: Config(FieldType.addressfield) });
    openSheet(CreateFieldScreens.main, {
      fieldModalKey,
      fieldAction: FieldActions.addNewField,
      shouldCreateField: true,
      onFieldCreate: () =>
        setField(findAddressFields(applicationListStore.getCurrentApplication(applicationId).structure)[0]),
    });
  };

  return (
    <SettingsEditor title={t('location.header')} hasChanges={field !== opened} onDone={confirm}>
      <ScrollView testID="location-modal-container" contentContainerStyle={styles.content}>
        <SettingSection description={t('location.description')} />
        {addressFields.length > 0 ? (
          <SettingSection title={t('location.field-title')}>
            <FieldButton field={field} placeholder={t('location.select-field')} onPress={chooseField} />
          </SettingSection>
        ) : (
          <AddFieldErrorBox
            message={t('location.no-field-message')}
            buttonText={t('missing-field-modal.add-field')}
            onAddFieldPress={addField}
          />
        )}
      </ScrollView>
    </SettingsEditor>
  );
});
