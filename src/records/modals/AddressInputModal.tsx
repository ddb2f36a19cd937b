/*
 * Edits an address in a sheet. The text inputs and the country list all change one draft, which
 * reaches the field only when the member finishes. Typing a street, city or state decides anew
 * whether the coordinates still apply, while a chosen suggestion is parsed into the draft.
 * Finishing an unchanged draft just closes the sheet; otherwise the texts are trimmed and the
 * display line is written anew.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { parseAutocomplete, readAddress } from '@/cells/parts/addresses';
import { type AddressValue, defaultAddress, getDisplayFieldValue } from '@/fields/configs/AddressFieldConfig';
import { isSamePlace } from '@/fields/isSamePlace';
import { useTranslation } from '@/i18n/useTranslation';
import { AddressFieldKeys } from '@/model/fields/AddressFieldKeys';
import { Modal } from '@/model/records/Modal';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { Autocomplete } from '@/ui/form-controls/Autocomplete';
import { ClearValue } from '@/ui/form-controls/formControlParts';
import { useDraft } from '@/ui/hooks/useDraft';
import { TextInput } from '@/ui/inputs/TextInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { isEqual } from '@/utils/lists';
import { trimTexts } from '@/utils/typedTexts';
import { useRecordForm } from '../form/RecordFormContext';
import { CountriesModal } from './CountriesModal';
import { DropdownButton } from './DropdownButton';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { LabelledInput } from './LabelledInput';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

/** The inputs of an address. */
const inputs = [
  { key: AddressFieldKeys.location_address, texts: 'street', hasSuggestions: true },
  { key: AddressFieldKeys.location_address2, texts: 'suite', hasSuggestions: false },
  { key: AddressFieldKeys.location_city, texts: 'city', hasSuggestions: true },
  { key: AddressFieldKeys.location_state, texts: 'state', hasSuggestions: true },
  { key: AddressFieldKeys.location_zip, texts: 'postal', hasSuggestions: false },
] as const;

/**
 * The common start of the translation keys: the label of the city input, for example, is this path
 * followed by '.city.title'.
 */
const TEXTS = 'field-types.address.multipleLineValues';

const useStyles = makeStyles(() => ({
  inputs: { gap: 20 },
  country: { flexDirection: 'row', alignItems: 'center' },
  countryButton: { flex: 1 },
}));

/**
 * Keeps the editor in a component of its own, so that its hooks and its draft belong to the
 * content of the sheet and not to this wrapper.
 */
export function AddressInputModal() {
  return (
    <EditSheet name={Modal.displayAddressModal} testID="address-input-modal" isTall>
      <AddressEditor />
    </EditSheet>
  );
}

const AddressEditor = observer(function AddressEditor() {
  const modalStyles = useModalStyles();
  const styles = useStyles();
  const { t } = useTranslation();
  const { field, value, done, close } = useEditModal();
  // first is what the draft is compared with later: in finish to notice that nothing changed, and
  // in typePlace as one of the places whose coordinates are known.
  const [address, setAddress, first] = useDraft(field.slug, () => readAddress(value));
  const [areCountriesShown, setAreCountriesShown] = useState(false);
  // Works on the latest draft instead of the one of this render, so that changes made in quick
  // succession do not undo each other. Coordinates stay as they are.
  const change = (changes: Partial<AddressValue>) => setAddress((current) => ({ ...current, ...changes }));
  // The stored value can differ from first if the field was edited before and the form has not
  // been saved since.
  const stored = readAddress(useRecordForm().storedRecord[field.slug]);
  /** A typed place has no coordinates, unless it is the one that the record has, or had when the form was opened. */
  const typePlace = (line: Partial<AddressValue>) =>
    setAddress((current) => {
      // The new text is merged in first, because the whole address is compared and not just the
      // edited line.
      const typed = { ...current, ...line };
      // If Graz is shortened to Gra, neither place matches and the default coordinates are used.
      // Typing the z again matches first, and its coordinates return. If both places match, first
      // wins.
      const known = [first, stored].find((place) => isSamePlace(typed, place));
      const { location_latitude, location_longitude } = known ?? defaultAddress;
      return { ...typed, location_latitude, location_longitude };
    });
  const finish = () => {
    // The comparison below still uses the untrimmed draft. An untouched address with outer spaces
    // therefore counts as unchanged, while a space added by the member counts as a change and is
    // saved trimmed.
    const edited = trimTexts(address);
    // The title of the form may name the address, before the platform has written its line.
    if (isEqual(address, first)) close();
    else {
      // Made from the trimmed texts, so inputs that hold only spaces do not count as a name. If
      // the line is empty, the defaults are spread over the edited values; if not, spreading false
      // adds nothing. sys_root comes last, so the new line replaces the old one in both cases.
      const line = getDisplayFieldValue(edited);
      // The coordinates of a place that has no name any more would keep the address from being empty.
      done({ ...edited, ...(!line && defaultAddress), sys_root: line });
    }
  };

  return (
    <>
      <EditSheetHeader
        title={t('field-types.address.label')}
        leftComponent="cancel"
        onCancel={close}
        onDone={finish}
      />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={modalStyles.body}>
        <View style={styles.inputs}>
          {inputs.map(({ key, texts, hasSuggestions }) => {
            // The texts of an input are found by its entry in the list above, so a new entry needs
            // a title and a placeholder among the translations too.
            const label = t(`${TEXTS}.${texts}.title`);
            const common = {
              accessibilityLabel: label,
              value: address[key],
              placeholder: t(`${TEXTS}.${texts}.placeholder`),
            };
            // Only inputs with suggestions go through typePlace. The suite and the postal code use
            // change, so editing them keeps the coordinates.
            return (
              <LabelledInput key={key} label={label}>
                {hasSuggestions ? (
                  <Autocomplete
                    {...common}
                    testID={`${key}-autocomplete-input`}
                    onChangeText={(text) => typePlace({ [key]: text })}
                    onPress={(place) => setAddress((current) => parseAutocomplete(place, current))}
                  />
                ) : (
                  <TextInput
                    {...common}
                    testID={`${key}-control-text-input`}
                    onChangeText={(text) => change({ [key]: text })}
                  />
                )}
              </LabelledInput>
            );
          })}
          <LabelledInput label={t(`${TEXTS}.country.title`)}>
            <View style={styles.country}>
              <View style={styles.countryButton}>
                <DropdownButton
                  testID="choose-format-dropdown"
                  label={t(`${TEXTS}.country.title`)}
                  value={address.location_country}
                  placeholder={t(`${TEXTS}.country.placeholder`)}
                  onPress={() => setAreCountriesShown(true)}
                />
              </View>
              {address.location_country ? (
                <ClearValue
                  fieldName={t(`${TEXTS}.country.title`)}
                  onPress={() => change({ location_country: '' })}
                />
              ) : null}
            </View>
          </LabelledInput>
        </View>
      </KeyboardScrollView>
      <CountriesModal
        isVisible={areCountriesShown}
        value={address.location_country}
        onClose={() => setAreCountriesShown(false)}
        onChange={(country) => change({ location_country: country })}
      />
    </>
  );
});
