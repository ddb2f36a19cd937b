import { observer } from 'mobx-react-lite';
import { type ColorEntry, ColorPicker } from '@/cells/ColorPicker';
import { asList } from '@/fields/readValue';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { ModalScreens } from '@/navigation/routes';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { RecordPlaceholder, ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';

export const ColorPickerControl = observer(function ColorPickerControl({
  field,
  editable = true,
  isSubItem,
}: FieldControlProps) {
  const form = useRecordForm();
  const openSheet = useOpenSheet();
  const getEntries = () => asList(form.getValue(field.slug)) as ColorEntry[];
  const entries = getEntries();

  /** Without an index, the colour becomes a new entry. */
  const editColor = (entry?: ColorEntry, place = entries.length) =>
    openSheet(ModalScreens.editColorPicker, {
      name: entry?.name,
      colorPickerValue: entry?.value,
      onColorPickerChange(name, value) {
        const isSingle = field.params.entries_allowed === UserFieldEntriesAllowed.single;
        form.setValue(
          field.slug,
          isSingle ? [{ name, value }] : getEntries().toSpliced(place, 1, { name, value }),
        );
      },
    });

  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      hasButtons={entries.length > 0}
      testID="color-picker-field"
      disabled={!editable}
      onPress={() => editColor()}
    >
      <ValueWithArrow hasArrow={editable}>
        {entries.length > 0 ? (
          <ColorPicker
            fieldValue={entries}
            params={field.params}
            itemsDirection="column"
            hasBorderRadius={false}
            shouldShowClearButton={editable}
            onPress={editable ? editColor : undefined}
            onClear={(_color, place) => form.setValue(field.slug, getEntries().toSpliced(place, 1))}
          />
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </FieldWrapper>
  );
});
