import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { TagModel } from '@/model/records/TagModel';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { TagInput } from '@/ui/inputs/TagInput';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  tagsList: readonly TagModel[];
  /** The search text, as the initial text of the new tag. */
  search: string;
  handleAddTag: (label: string) => void;
};

export const EditModalAddTagInput = observer(function EditModalAddTagInput({
  tagsList,
  search,
  handleAddTag,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [text, setText] = useState<string>();
  const label = text?.trim() ?? '';
  const isTaken = tagsList.some((tag) => tag.label === label);
  const leave = () => setText(undefined);

  if (text === undefined) {
    return (
      <AddItemButton
        title={t('field-types.tag.add-tag')}
        color={adaptiveSolutionColor}
        onPress={() => setText(search)}
      />
    );
  }
  return (
    <TagInput
      autoFocus
      value={text}
      onChangeText={setText}
      errorText={isTaken ? t('field-types.tag.isUnique') : undefined}
      onClearButtonPress={leave}
      onSubmitEditing={() => {
        if (label && !isTaken) handleAddTag(label);
        leave();
      }}
    />
  );
});
