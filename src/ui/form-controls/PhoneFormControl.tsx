/*
 * Edits or displays a list of up to five phone numbers kept as one array in the form. Each change
 * builds a new array and passes it to field.onChange. Two shared editors, for the phone type and
 * the country, serve all rows, and activeIndex says which row they write to. Validation checks the
 * whole list at once and keeps its errors by row index in local state, so these must be dropped
 * when rows shift.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { defaultCountryCode, PhoneDisplayFormat, type PhoneEntry } from '@/model/fields/phones';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { AddItemButton } from '../buttons/AddItemButton';
import { useRowKeys } from '../hooks/useRowKeys';
import { DefaultPhoneEditor } from '../phones/DefaultPhoneEditor';
import { EditPhoneRow } from '../phones/EditPhoneRow';
import { FormatView } from '../phones/FormatView';
import { PhoneTypeEditor } from '../phones/PhoneTypeEditor';
import { type PhoneError, usePhoneHook } from '../phones/usePhoneHook';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import type { FormControlProps } from './FormControlItem';
import { Container, LabelContainer } from './formControlParts';

const MOST_PHONES = 5;

const useStyles = makeStyles(() => ({ addButton: { marginTop: 16, marginBottom: 8 } }));

/** The phone numbers of a member's profile. */
export const PhoneFormControl = observer(function PhoneFormControl({ item }: FormControlProps) {
  const { name, label, defaultValue = [], isEditInformation, params } = item;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { fieldStore } = useStores();
  const { getEmptyPhoneNumber, getTransformPhone, checkPhoneList } = usePhoneHook();
  const [activeIndex, setActiveIndex] = useState(0);
  const [errors, setErrors] = useState<PhoneError[]>([]);
  /** When the last row was added: empty as it is, it is no error before it was left or should be saved. */
  const [addedAt, setAddedAt] = useState<number>();

  const { field, formState } = useController({
    name,
    defaultValue,
    rules: {
      // Returns only true or false, so the form knows that the list is invalid but has no message.
      // The messages go to the errors state instead, where each row finds its own by index. The
      // list is checked along with the form's default value for this field.
      async validate(value: PhoneEntry[]) {
        const found = await checkPhoneList(value ?? [], formState.defaultValues?.[name] as PhoneEntry[]);
        setErrors(found);
        return found.length === 0;
      },
    },
  });
  const phones: PhoneEntry[] = field.value ?? [];
  const keys = useRowKeys(phones.map(({ phone_number }) => phone_number));
  if (!isEditInformation && phones.length === 0) return null;

  // Merges the changes into one row and keeps the other entries as the same objects. Changing only
  // phone_type at position 1 leaves that row's number and country as they were.
  const changePhone = (position: number, changes: Partial<PhoneEntry>) =>
    field.onChange(phones.map((phone, index) => (index === position ? { ...phone, ...changes } : phone)));
  // The row is marked first, as the editors take their selected value from it and write back to
  // its index.
  const openSheet = (position: number, sheet: Modal) => {
    setActiveIndex(position);
    fieldStore.handleFieldEditModal(sheet);
  };
  // True for the last row while no submit has happened since it was added. With submitCount 0,
  // adding sets addedAt to 0 and the row shows no error; a submit raises the count to 1, the two
  // differ, and the error appears. An undefined addedAt matches no count.
  const isNew = (index: number) => index === phones.length - 1 && addedAt === formState.submitCount;
  // Undefined when the list is empty or the active row has been removed, hence the optional access
  // in the editors below.
  const activePhone = phones[activeIndex];
  const isFull = phones.length >= MOST_PHONES;

  return (
    <Container>
      {phones.map((phone, index) => (
        <View key={keys[index]}>
          <LabelContainer fieldName={label} editField={isEditInformation} smallSize={params?.isSmallLabel} />
          {isEditInformation ? (
            <EditPhoneRow
              phone={phone}
              shouldShowFlag
              shouldShowType
              removeButton
              isEmptyWrapperMargin
              primaryColor={colors.texts.link}
              error={isNew(index) ? undefined : errors.find((error) => error.index === index)?.message}
              onNumberChange={(changes) => changePhone(index, changes)}
              onSelectedFlag={() => openSheet(index, Modal.defaultPhoneEditor)}
              onSelectedType={() => openSheet(index, Modal.phoneTypeEditor)}
              onRemovePhone={() => {
                // Errors are tied to indexes: after row 0 is removed, an error of row 2 would
                // point past the row it belongs to, which is now row 1.
                setErrors([]);
                // Without this, the row before the removed one would become the last and be taken
                // for the new one, hiding its error.
                if (isNew(index)) setAddedAt(undefined);
                field.onChange(phones.filter((_, position) => position !== index));
              }}
              onBlur={() => {
                // Once left, the row counts as an ordinary one, and its errors are shown from then
                // on.
                if (isNew(index)) setAddedAt(undefined);
                field.onBlur();
              }}
            />
          ) : (
            <FormatView
              type={PhoneDisplayFormat.number_flag_type}
              value={getTransformPhone(phone)}
              flag={phone.phone_country}
              typePhone={phone.phone_type}
              mediumSize
              centered={false}
            />
          )}
        </View>
      ))}
      {isEditInformation ? (
        <View style={styles.addButton}>
          <AddItemButton
            title={t(
              isFull ? 'personal-information.errors.phone-length' : 'field-types.phone.control.add-phone',
            )}
            disabled={isFull}
            color={isFull ? colors.texts.gray : colors.texts.link}
            onPress={() => {
              // The old length is the index the appended row will have: with 2 phones the new one
              // is at index 2.
              setActiveIndex(phones.length);
              setAddedAt(formState.submitCount);
              field.onChange([...phones, getEmptyPhoneNumber(undefined, true)]);
            }}
          />
        </View>
      ) : null}
      <PhoneTypeEditor
        headerColor={colors.texts.link}
        selectedType={activePhone?.phone_type}
        setValue={(type) => changePhone(activeIndex, { phone_type: type })}
      />
      <DefaultPhoneEditor
        headerColor={colors.texts.link}
        selectedDefaultCountry={activePhone?.phone_country || defaultCountryCode}
        setValue={(country) => changePhone(activeIndex, { phone_country: country })}
      />
    </Container>
  );
});
