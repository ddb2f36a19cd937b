/*
 * Edits the default tags. Chosen tags appear as chips that can be removed, and a button opens a
 * sheet where tags are checked and unchecked. Each of these changes is stored at once, without a
 * draft, so closing the sheet only hides it. The stored default is a list of tag values; labels
 * come from the current settings.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { Tag } from '@/ui/choices/Tag';
import { CheckListItem } from '@/ui/lists/CheckListItem';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { filterMap, toggleValue } from '@/utils/lists';
import { DefaultEditor } from './DefaultEditor';
import { SearchedChoices } from './SearchedChoices';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/**
 * Serves both as the fallback for missing choices and as the empty default. It is shared between
 * renders, so it must not be modified.
 */
const noTags: ChoiceModel[] = [];

const useStyles = makeStyles(() => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4, marginBottom: 16 },
  disabled: { opacity: 0.5 },
}));

export const TagsFieldDefaults = observer(function TagsFieldDefaults() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Without tags there is nothing to choose, so the button that opens the sheet is disabled and
  // dimmed.
  const { choices: tags = noTags } = useCurrentSettings();
  const [value, setValue] = useDefaultValue<readonly unknown[]>(noTags);
  const [isOpen, setIsOpen] = useState(false);
  // Brings the stored value into one form, a list of texts, which the check marks, the toggling
  // and the removal all compare with `tag.value`.
  const chosen = asList(value).map(plainText);
  // Keeps the order of `chosen`, not that of the settings, and finds no tag for an unknown value:
  // "b", "x", "a" with the tags "a" and "b" gives the chips "b" and "a". Changes start from
  // `chosen` and not from this list, so a value without a chip is kept when others are toggled.
  const shown = filterMap(chosen, (id) => tags.find((tag) => tag.value === id));
  return (
    <DefaultEditor label={t('field-types.tag.defaults.label')}>
      {shown.length > 0 ? (
        <View style={styles.chips}>
          {shown.map((tag) => (
            <Tag
              key={tag.value}
              size="m"
              label={tag.label}
              hasDeleteButton
              handleDelete={() => setValue(chosen.filter((other) => other !== tag.value))}
            />
          ))}
        </View>
      ) : null}
      <View style={tags.length === 0 && styles.disabled}>
        <AddItemButton
          title={t('field-types.tag.add-tag')}
          color={adaptiveSolutionColor}
          disabled={tags.length === 0}
          onPress={() => setIsOpen(true)}
        />
      </View>
      <FormSheetModal testID="choose-tag-modal" isVisible={isOpen} onClose={() => setIsOpen(false)}>
        <ModalHeader
          hasTopBar
          title={t('field-types.tag.choose-tag')}
          titleTextTransform="none"
          leftComponent="title"
          rightComponent="done"
          onClose={() => setIsOpen(false)}
        />
        <SearchedChoices
          choices={tags}
          renderChoice={(tag) => (
            <CheckListItem
              tag={tag}
              isChecked={chosen.includes(tag.value)}
              handleCheckPress={() => setValue(toggleValue(chosen, tag.value))}
              primaryColor={adaptiveSolutionColor}
            />
          )}
        />
      </FormSheetModal>
    </DefaultEditor>
  );
});
