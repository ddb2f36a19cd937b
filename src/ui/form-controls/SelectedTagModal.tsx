/*
 * Lets the member tick suggested tags and type new ones on a draft, which reaches the form only
 * through save. Opening copies the form's value into chosen, and ticks and added tags change that
 * copy, so closing without saving leaves the form as it was. A new tag goes two ways: addNewTag
 * tells the parent, which owns the suggestions, and choose puts it into the draft. A FormProvider
 * must be above this component, as the field is read and written through the form context.
 */
import { useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { isEqual } from '@/utils/lists';
import { trimTyped } from '@/utils/typedTexts';
import { useSearch } from '@/utils/useSearch';
import { AddItemButton } from '../buttons/AddItemButton';
import { NoSearchResults } from '../feedback/NoSearchResults';
import { TagInput } from '../inputs/TagInput';
import { CheckListItem } from '../lists/CheckListItem';
import { GrowingRows } from '../lists/GrowingRows';
import { ChoiceSheet } from '../sheets/ChoiceSheet';
import { useTheme } from '../theme/useTheme';
import { TagsLeft } from './TagsLeft';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** The suggested tags. */
  tagList: string[];
  name: string;
  label?: string;
  /** How many tags can be selected. */
  limit: number;
  /**
   * Called only with a tag that tagList lacks: both save and NewTag check that first.
   */
  addNewTag: (tag: string) => void;
};

/** Selects tags; Save writes them to the form. */
export function SelectedTagModal({ isVisible, onClose, tagList, name, label = '', limit, addNewTag }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { getValues, setValue } = useFormContext();
  const [chosen, setChosen] = useState<string[]>([]);
  /** What is being typed; Save takes it too. */
  const [newTag, setNewTag] = useState<string>();
  const [wasVisible, setWasVisible] = useState(false);
  const [foundTags, query, setQuery, isNothingFound] = useSearch(tagList);
  // Setting state during render makes React render again before anything is shown, so the sheet
  // does not appear with the previous draft. The comparison with wasVisible ends the loop and
  // limits the copy to the moment of opening; later renders keep the ticks. A field without a
  // value starts as an empty list.
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setChosen(getValues(name) ?? []);
  }

  // Also the starting text for a new tag: after a search for an unlisted word, the add button
  // opens the field with that word in it.
  const searched = trimTyped(query);
  // Text that is typed but not added counts as a change, as save would take it. A closed sheet has
  // no changes, since its draft may be out of date.
  const hasChanges = isVisible && (Boolean(trimTyped(newTag)) || !isEqual(chosen, getValues(name) ?? []));
  // The draft in chosen is left alone, because the next opening replaces it.
  const close = () => {
    setQuery('');
    setNewTag(undefined);
    onClose();
  };
  // At the limit a press does nothing: with a limit of 12, an eleventh tag can be followed by a
  // twelfth, but not by a thirteenth.
  const choose = (tag: string) => {
    if (chosen.length < limit) setChosen([...chosen, tag]);
  };
  // With ['a'] chosen, 'b' still in the field and room below the limit, the form gets ['a', 'b'].
  // A typed tag that is chosen already is not doubled.
  const save = () => {
    const typed = trimTyped(newTag);
    if (typed && !tagList.includes(typed)) addNewTag(typed);
    const isAdded = typed && !chosen.includes(typed) && chosen.length < limit;
    // setValue does not mark a field as dirty by itself; without shouldDirty the form would not
    // count the new tags as a change.
    setValue(name, isAdded ? [...chosen, typed] : chosen, { shouldDirty: true });
  };

  return (
    <ChoiceSheet
      hasOwnList
      testID="selected-tag-modal"
      isVisible={isVisible}
      onClose={close}
      hasChanges={hasChanges}
      title={label}
      headerColor={colors.texts.link}
      header={{ rightComponent: 'save', rightComponentAction: save, onClose: close }}
      search={{ query, setQuery, placeholder: t('field-types.tag.search-tag') }}
      tabletHeight={560}
    >
      <View style={{ paddingHorizontal: 16, paddingTop: 8 }}>
        <TagsLeft count={chosen.length} limit={limit} label={label} />
      </View>
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding: 16 }}>
        {isNothingFound && searched ? (
          <View style={{ marginBottom: 24 }}>
            <NoSearchResults isMarginTop />
          </View>
        ) : null}
        <GrowingRows>
          {foundTags.map((tag) => (
            <CheckListItem
              key={tag}
              tag={{ label: tag }}
              primaryColor={colors.texts.link}
              isChecked={chosen.includes(tag)}
              handleCheckPress={(isChecked) =>
                isChecked ? choose(tag) : setChosen(chosen.filter((entry) => entry !== tag))
              }
            />
          ))}
        </GrowingRows>
        <NewTag
          color={colors.texts.link}
          tagList={tagList}
          text={newTag}
          onChange={setNewTag}
          onStart={() => setNewTag(newTag ?? (tagList.includes(searched) ? '' : searched))}
          onAdd={(tag) => {
            // Undefined, unlike an empty string, hides the text field again, and the empty query
            // brings back the full list, where the new tag can be seen.
            addNewTag(tag);
            choose(tag);
            setNewTag(undefined);
            setQuery('');
          }}
        />
      </KeyboardScrollView>
    </ChoiceSheet>
  );
}

interface NewTagProps {
  color: string;
  tagList: readonly string[];
  /** Undefined until the member adds a tag. */
  text: string | undefined;
  onChange: (text: string | undefined) => void;
  /**
   * Runs on each press of the button, also while the field is open; the text typed so far is then
   * kept.
   */
  onStart: () => void;
  onAdd: (tag: string) => void;
}

/**
 * Holds no state of its own: the text comes from the sheet, because save needs it as well.
 */
function NewTag({ color, tagList, text, onChange, onStart, onAdd }: NewTagProps) {
  const { t } = useTranslation();
  const tag = trimTyped(text);
  // An exact comparison, so a difference in letter case makes a different tag.
  const isKnown = tagList.includes(tag);
  return (
    <>
      {text === undefined ? null : (
        <TagInput
          autoFocus
          value={text}
          onChangeText={onChange}
          errorText={isKnown ? t('field-types.tag.isUnique') : undefined}
          onClearButtonPress={() => onChange(undefined)}
          submitBehavior="submit"
          onSubmitEditing={() => {
            // An empty or known tag is not added. As submitBehavior is "submit", the field keeps
            // its focus, and the text can be corrected at once.
            if (tag && !isKnown) onAdd(tag);
          }}
        />
      )}
      <AddItemButton title={t('field-types.tag.add-tag')} color={color} onPress={onStart} />
    </>
  );
}
