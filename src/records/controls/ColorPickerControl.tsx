/*
 * Lists the colours of a field and sends each addition or change through a separate sheet. The
 * sheet calls back later, when the list in the form may already differ from the one rendered, so
 * the callbacks read the form again and locate the entry anew before writing.
 */
import { observer } from 'mobx-react-lite';
import { type ColorEntry, ColorPicker } from '@/cells/ColorPicker';
import { asList } from '@/fields/readValue';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { ModalScreens } from '@/navigation/routes';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { isEqual } from '@/utils/lists';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';

export const ColorPickerControl = observer(function ColorPickerControl({
  field,
  editable = true,
  isSubItem,
}: FieldControlProps) {
  const form = useRecordForm();
  const openSheet = useOpenSheet();
  // A function rather than a value: callbacks that run after this render must get the current
  // list, not the one captured here.
  const getEntries = () => asList(form.getValue(field.slug)) as ColorEntry[];
  const entries = getEntries();

  /** Replaces the opened entry wherever it is now: others may have changed the list meanwhile. */
  const putEntry = (edited: ColorEntry, opened: ColorEntry | undefined, place: number) => {
    const held = getEntries();
    // With B opened at place 1 of [A, B, C] and A removed since, the list is [B, C]; place 1 now
    // holds C, so the search finds B at 0.
    const index = isEqual(held[place], opened) ? place : held.findIndex((entry) => isEqual(entry, opened));
    // An entry that has disappeared meanwhile is added again at the end, so the edit is not lost.
    // A new entry also ends up last.
    return index < 0 ? [...held, edited] : held.toSpliced(index, 1, edited);
  };

  /** Opens the entry at this place, or a new one. */
  const editColor = (place = entries.length) => {
    // As it is stored: other clients leave out the name.
    const entry: ColorEntry | undefined = entries[place];
    openSheet(ModalScreens.editColorPicker, {
      name: entry?.name,
      colorPickerValue: entry?.value,
      onColorPickerChange(name, value) {
        const edited = { name, value };
        // A field for a single colour may still have several from before: the others stay.
        const isReplaced = !entry && !allowsSeveral(field);
        // Only a new colour in a field for one colour replaces the whole list; changing an
        // existing entry touches just that entry.
        form.setValue(field.slug, isReplaced ? [edited] : putEntry(edited, entry, place), field);
      },
    });
  };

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
            onPress={editable ? (_entry, place) => editColor(place) : undefined}
            onClear={(_color, place) => form.setValue(field.slug, getEntries().toSpliced(place, 1))}
          />
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </FieldWrapper>
  );
});
