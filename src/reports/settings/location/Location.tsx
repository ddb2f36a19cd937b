/*
 * Lets the user choose which address field places the records of a map, and saves the choice under
 * `locationByWindow` when the editor is confirmed. The candidates come from the structure of the
 * current solution, and the local choice is matched against them by slug, with the stored field as
 * the fallback. The slug that results drives the change flag, the save and the field marked active
 * in the picker. While there are no address fields, the picker gives way to a message that leads
 * to creating one.
 */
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
  const addressFields = findAddressFields(currentApplication.structure);
  // Stays undefined until a field is picked or created here, so the screen first shows the stored
  // field. Only `confirm` writes the choice to the report.
  const [chosen, setChosen] = useState<FieldModel>();
  // Others may delete the chosen field before it is confirmed: the map then keeps the one that it has.
  const field = addressFields.find(({ slug }) => slug === chosen?.slug) ?? reportLocationField;
  const selectedFieldSlug = field?.slug;
  // Both slugs are undefined when nothing is stored or chosen, and the editor then reports no
  // changes.
  const storedSlug = reportLocationField?.slug;

  // A new map goes on to `save` even with the same slug, because saving is what creates it. For an
  // existing one, the check on the two slugs can end the work before anything is saved.
  const confirm = async () => {
    if (!isNew && isUntouched(selectedFieldSlug, storedSlug)) return;
    await save(changeWindow('locationByWindow', () => ({ selectedFieldSlug })));
  };
  const chooseField = () =>
    openSheet(ModalScreens.chooseField, {
      headerTitle: 'location.picker-header',
      fieldList: addressFields,
      activeField: field,
      emptySelection: false,
      onFieldSelect: setChosen,
    });
  const addField = () => {
    // One key goes to both the store and the sheet. The entry with the address type is set before
    // the sheet opens under that key.
    const fieldModalKey = createModalKey();
    fieldStore.setFieldModals(fieldModalKey, { fieldType: Config(FieldType.addressfield) });
    openSheet(CreateFieldScreens.main, {
      fieldModalKey,
      fieldAction: FieldActions.addNewField,
      shouldCreateField: true,
      // Reads the structure from the store again, since `addressFields` was captured by a render
      // in which it was still empty. The button shows only when there were no address fields, so
      // the first one found now is taken as the choice.
      onFieldCreate: () =>
        setChosen(findAddressFields(applicationListStore.getCurrentApplication(applicationId).structure)[0]),
    });
  };

  return (
    <SettingsEditor
      title={t('location.header')}
      hasChanges={selectedFieldSlug !== storedSlug}
      onDone={confirm}
    >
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
