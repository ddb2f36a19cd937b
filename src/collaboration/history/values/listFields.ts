import { addressOf, asList, flatList, memberOf, plainText, textMember } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';
import { changedTexts } from './ListDifference';

// The types whose value is a list of texts, of which only the changed ones are shown.

export const EmailField = changedTexts(() => (value) => asList(value).map(addressOf), { isColored: true });

export const ColorPickerField = changedTexts(
  () => (value) => asList(value).map((color) => textMember(color, 'value') || plainText(color)),
);

export const FilesAndImagesField = changedTexts(
  () => (value) => asList(value).map((file) => textMember(memberOf(file, 'metadata'), 'filename')),
);

/** The labels of a single or multiple select, in the order of the field's choices. */
export const SelectField = changedTexts(({ choices }: FieldParamsModel) => (value) => {
  const values = new Set(flatList(value).map(plainText));
  return asList(choices)
    .filter((choice) => values.has(textMember(choice, 'value')))
    .map((choice) => textMember(choice, 'label'));
});

/** The store has the tags of the open solution only. Those of a record from elsewhere are in its form. */
function useTagLabels() {
  const { tags } = useStores().tagsStore;
  const { editModal } = useRecordModalData();
  const labels = new Map([...tags, ...editModal.tags].map(({ id, label }) => [id, label]));
  return (value: unknown) => {
    const ids = new Set(flatList(value));
    return filterMap([...labels], ([id, label]) => ids.has(id) && `#${label}`);
  };
}
export const TagField = changedTexts(useTagLabels);
