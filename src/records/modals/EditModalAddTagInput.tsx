import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import type { TagModel } from '@/model/records/TagModel';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { TagInput } from '@/ui/inputs/TagInput';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { trimTyped } from '@/utils/typedTexts';

type Props = {
  tagsList: readonly TagModel[];
  /** The search text, as the initial text of the new tag. */
  search: string;
  /** What is being typed, held by the sheet, whose "Done" takes it too. Undefined until the member adds a tag. */
  text: string | undefined;
  onChangeText: (text: string | undefined) => void;
  /** Also receives the name of an existing tag, which is then chosen. */
  handleAddTag: (label: string) => void;
};

export const EditModalAddTagInput = observer(function EditModalAddTagInput({
  tagsList,
  search,
  text,
  onChangeText,
  handleAddTag,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const label = trimTyped(text);
  const isTaken = tagsList.some((tag) => tag.label === label);
  const leave = () => onChangeText(undefined);

  if (text === undefined) {
    return (
      <AddItemButton
        title={t('field-types.tag.add-tag')}
        color={adaptiveSolutionColor}
        onPress={() => onChangeText(search)}
      />
    );
  }
  return (
    <TagInput
      autoFocus
      value={text}
      onChangeText={onChangeText}
      errorText={isTaken ? t('field-types.tag.isUnique') : undefined}
      onClearButtonPress={leave}
      onSubmitEditing={() => {
        if (label) handleAddTag(label);
        leave();
      }}
    />
  );
});
