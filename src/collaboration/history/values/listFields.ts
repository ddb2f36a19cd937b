import { addressOf, asList, flatList, memberOf, plainText, textMember } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { useStores } from '@/stores/useStores';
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

function useTagLabels() {
  const { tags } = useStores().tagsStore;
  return (value: unknown) => {
    const ids = new Set(flatList(value));
    return tags.filter(({ id }) => ids.has(id)).map(({ label }) => `#${label}`);
  };
}
export const TagField = changedTexts(useTagLabels);
