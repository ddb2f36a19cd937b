/*
 * Edits a field's list of phones as a draft, with a row for each entry and separate sheets for a
 * row's country and type. The row in use is kept as an index in phoneEditorStore, and those sheets
 * read and change the entry at that index. Errors are kept apart from the phones and refer to them
 * by index too, so changes to the list must keep the indexes in step. "Done" checks the whole
 * list, and saves only if no error is found and something has changed.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useState } from 'react';
import { readPhones } from '@/fields/readPhones';
import { useTranslation } from '@/i18n/useTranslation';
import { findCountry } from '@/model/fields/allCountries';
import { defaultCountryCode, type PhoneEntry } from '@/model/fields/phones';
import { Modal } from '@/model/records/Modal';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useStores } from '@/stores/useStores';
import { useDraft } from '@/ui/hooks/useDraft';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { useRowKeys } from '@/ui/hooks/useRowKeys';
import { GrowingList } from '@/ui/lists/GrowingList';
import { DefaultPhoneEditor } from '@/ui/phones/DefaultPhoneEditor';
import { EditPhoneRow } from '@/ui/phones/EditPhoneRow';
import { PhoneTypeEditor } from '@/ui/phones/PhoneTypeEditor';
import { isAmong, type PhoneError, readPhoneList, usePhoneHook } from '@/ui/phones/usePhoneHook';
import { usePhoneLibrary } from '@/ui/phones/usePhoneLibrary';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { SheetAround } from '@/ui/sheets/sheetAround';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';

/**
 * The list fills the rest of the sheet only on tablets, where the sheet has a fixed height.
 * Elsewhere it takes the height of its rows and shrinks when there are too many.
 */
const useStyles = makeStyles(({ isTablet }) => ({
  list: { flexGrow: isTablet ? 1 : 0, flexShrink: 1 },
  content: { gap: 16, paddingVertical: 12, paddingHorizontal: 4 },
}));

export function EditPhone() {
  const isTablet = useIsTablet();
  return (
    <EditSheet
      name={Modal.phoneEditor}
      testID="edit-phone-modal"
      isSafeTopInset
      closesByButtonsOnly
      height={isTablet ? 686 : undefined}
    >
      <PhonesEditor />
    </EditSheet>
  );
}

const PhonesEditor = observer(function PhonesEditor() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fieldStore, phoneEditorStore } = useStores();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, done, close } = useEditModal();
  const { cover } = useContext(SheetAround);
  const isLibraryLoaded = usePhoneLibrary() !== undefined;
  const { getEmptyPhoneNumber, checkPhoneList, onValidatePhoneList, ...looks } = usePhoneHook(field);
  // Returns a new list ending in a blank entry with the field's default country. If that country
  // is not found, undefined is passed on instead.
  const addEmpty = (phones: readonly PhoneEntry[]) => [
    ...phones,
    getEmptyPhoneNumber(findCountry(field.params.default_country)?.value),
  ];
  // Without stored phones the draft starts with one blank entry, so there is a row to type in.
  // That entry is also part of first, so pressing "Done" without typing counts as no change.
  const [phones, setPhones, first] = useDraft(field.slug, () => {
    const stored = readPhones(value);
    return stored.length > 0 ? stored : addEmpty(stored);
  });
  const keys = useRowKeys(phones.map(({ phone_number }) => phone_number));
  // Leaves out the blank starting entry, so these are the phones that had a number on opening.
  // Rows that still match one of them show no error while editing, whatever the errors state holds
  // for them.
  const stored = first.filter(({ phone_number }) => phone_number);
  const [errors, setErrors] = useState<PhoneError[]>([]);
  // With no row recorded in the store, the first one is the active row.
  const active = phoneEditorStore.activeEditPhone ?? 0;

  // Returns the changed list because phones keeps its old content until the next render. Callers
  // that validate right away must use the result, or they would check the previous input.
  const change = (position: number, changes: Partial<PhoneEntry>) => {
    const changed = phones.map((phone, index) => (index === position ? { ...phone, ...changes } : phone));
    setPhones(changed);
    return changed;
  };
  // The row has to be recorded along with opening the sheet, since the country and type sheets
  // know their row only by the active index.
  const openSheet = (position: number, sheet: Modal) => {
    phoneEditorStore.setActiveEditPhone(position);
    fieldStore.handleFieldEditModal(sheet);
  };
  // Runs in steps that wait for each other: check, show the errors, then close or save. Any error
  // keeps the sheet open with the draft intact.
  const finish = async () => {
    // What is entered while the library loads would not be saved.
    const uncover = isLibraryLoaded ? undefined : cover();
    // Compares with the phones stored on opening, not with the draft alone. The result replaces
    // all earlier errors, so an empty one also clears the messages of rows that have been
    // corrected.
    const found = await checkPhoneList(phones, stored);
    uncover?.();
    setErrors(found);
    if (found.length > 0) return;
    // An unchanged list closes without a save. Otherwise the entries are first read into their
    // final form with first at hand, and done gets that result rather than the draft.
    if (isEqual(phones, first)) close();
    else done(await readPhoneList(phones, first));
  };
  /** Another country can make a number valid, or show that it is none. */
  const chooseCountry = (country: string) => {
    // Takes the returned list, so that the validation below already sees the new country.
    const changed = change(active, { phone_country: country.toUpperCase() });
    // A row that shows no error yet is not validated here, so choosing a country before typing a
    // number brings up no message. The check in finish still covers it.
    if (!errors.some(({ index }) => index === active)) return;
    // Only the active row's error is renewed. With errors at rows 0 and 2 and row 2 active, the
    // one at 0 is kept as it is, and the one at 2 is replaced by the new result, or dropped if the
    // number is now valid.
    const others = errors.filter(({ index }) => index !== active);
    setErrors([...others, ...onValidatePhoneList(changed).filter(({ index }) => index === active)]);
  };
  return (
    <>
      <EditSheetHeader
        title={field.label}
        leftComponent="cancel"
        onCancel={close}
        onDone={() => void finish()}
      />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <GrowingList>
          {phones.map((phone, index) => (
            <EditPhoneRow
              key={keys[index]}
              phone={phone}
              shouldShowFlag={looks.shouldShowFlag}
              shouldShowType={looks.shouldShowType}
              removeButton
              primaryColor={adaptiveSolutionColor}
              onActive={index === active}
              error={
                isAmong(stored, phone) ? undefined : errors.find((error) => error.index === index)?.message
              }
              onFocus={() => phoneEditorStore.setActiveEditPhone(index)}
              onSelectedFlag={() => openSheet(index, Modal.defaultPhoneEditor)}
              onSelectedType={() => openSheet(index, Modal.phoneTypeEditor)}
              onNumberChange={(read) =>
                setErrors(
                  onValidatePhoneList(
                    change(index, { ...read, phone_country: read.phone_country.toUpperCase() }),
                  ),
                )
              }
              onRemovePhone={() => {
                // The error messages refer to rows by index, which has changed.
                setErrors([]);
                // Filters by position and not by number, so a second row with the same number
                // stays. Removing the last row leaves an empty list, for which the add button
                // below is shown in any case.
                setPhones(phones.filter((_, position) => position !== index));
              }}
            />
          ))}
        </GrowingList>
      </KeyboardScrollView>
      {looks.isShowAddButton || phones.length === 0 ? (
        <AddItemFooter
          title={t('field-types.phone.control.add-phone')}
          color={adaptiveSolutionColor}
          onPress={() => {
            // The length before adding is the index of the new row: with phones at 0 and 1, the
            // new one becomes 2 and is active at once.
            phoneEditorStore.setActiveEditPhone(phones.length);
            setPhones(addEmpty(phones));
          }}
        />
      ) : null}
      <DefaultPhoneEditor
        selectedDefaultCountry={phones[active]?.phone_country || defaultCountryCode}
        setValue={chooseCountry}
      />
      <PhoneTypeEditor
        selectedType={phones[active]?.phone_type}
        setValue={(type) => change(active, { phone_type: type })}
      />
    </>
  );
});
