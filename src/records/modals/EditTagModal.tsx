/*
 * Lets a member tick tags in a searchable list and, where allowed, add new ones. The list joins
 * the form's tags, those added in this sheet and the field's choices, and getOfferedTags reduces
 * it to what is shown. The choice consists of ids only, while the tag objects added here are kept
 * beside it. Adding goes through withTag, both on submitting the input and on "Done", which also
 * takes text that was typed but not submitted. Finally the tags go to recordStore and the chosen
 * ids to the form.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import type { TagModel } from '@/model/records/TagModel';
import { useParams } from '@/navigation/useParams';
import { randomUUID } from '@/platform/randomUUID';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { useUnsaved } from '@/ui/hooks/useUnsaved';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { CheckListItem } from '@/ui/lists/CheckListItem';
import { HeaderDivider } from '@/ui/lists/dividers';
import { KeyboardList } from '@/ui/lists/KeyboardList';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { toggleValue } from '@/utils/lists';
import { trimTyped } from '@/utils/typedTexts';
import { useSearch } from '@/utils/useSearch';
import type { SubItemEditRouteParams } from '../sub-items/subItemRoutes';
import { EditModalAddTagInput } from './EditModalAddTagInput';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { getOfferedTags } from './getOfferedTags';
import { useChosen } from './useChosen';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

/**
 * The id is made here, so that the tag can be ticked and found by id like any other right away.
 * Without a record the list of records stays empty.
 */
const createTag = (label: string, solution: string, recordId?: string): TagModel => ({
  id: randomUUID(),
  label,
  solution,
  records: recordId ? [recordId] : [],
  isNew: true,
});

export function EditTagModal() {
  return (
    <EditSheet name={Modal.tagEditModal} isTall>
      <TagChoice />
    </EditSheet>
  );
}

const TagChoice = observer(function TagChoice() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { recordStore, tagsStore } = useStores();
  const { modalKey, editModal, currentSolution, currentRecord } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, done } = useEditModal();
  const [chosen, setChosen] = useChosen(field, value);
  const [added, setAdded] = useKeptState<readonly TagModel[]>('added tags', () => []);
  // The others may arrive only after the sheet has opened.
  const tags = useMemo(() => {
    // Tags from the form come first, then those added in this sheet.
    const known = [...editModal.tags, ...added];
    // A tag known already is left out of the field's choices. Otherwise it would appear twice
    // under one key, the second time without its solution and records.
    const ids = new Set(known.map(({ id }) => id));
    const listed = (field.params.choices ?? []).filter((choice) => !ids.has(choice.value));
    // The platform does not list the tags of a column of sub-items.
    return [...known, ...listed.map(({ value: id, label }) => ({ id, label, solution: '', records: [] }))];
  }, [editModal.tags, added, field.params.choices]);
  // Undefined while the record has not been stored yet.
  const recordId = currentRecord?.id;
  const { field: subItemsField }: Partial<SubItemEditRouteParams> = useParams('subItemEdit');
  // Where an entry is required, there must be a way to the first one. Elsewhere, tags are added to stored records only:
  // the name of a new one is saved with its field, but not with a column of sub-items.
  const isRequired = Boolean(field.params.required) && !subItemsField;
  // A required field allows adding even without a record id. For an optional field, or a column of
  // sub-items, it takes a stored record.
  const canAdd = isRequired || Boolean(recordId);
  // All other tags are shared by all solutions.
  const solutionId = field.params.tag_type === 'private' ? currentSolution.id : '';
  // Passes the form's value and the current choice together as chosen, so a tag from the value
  // that has just been unticked still counts and can be ticked again.
  const offered = useMemo(
    () =>
      getOfferedTags(tags, {
        solution: solutionId,
        chosen: [...asList(value).map(plainText), ...chosen],
        listed: field.params.choices?.map((choice) => choice.value),
      }),
    [tags, solutionId, value, chosen, field.params.choices],
  );
  // Searches only the offered tags, by label. The check for existing names in withTag looks
  // further.
  const [found, search, setSearch, isNothingFound] = useSearch(offered, '', 'label');

  // Undefined shows the add button, and a string, even an empty one, shows the input.
  const [newLabel, setNewLabel] = useKeptState<string | undefined>('new tag', () => undefined);
  // Text that consists of blanks only does not count as unsaved, just as withTag would not add it.
  useUnsaved(Boolean(trimTyped(newLabel)));

  /** The added tags and the choice with one more, which may exist already. */
  const withTag = (label: string) => {
    // The store also has those that colleagues have made since the form was opened.
    const held = [...offered, ...tags, ...tagsStore.tags].find((tag) => tag.label === label);
    // Nothing changes for an empty label, where adding is not allowed, or if the tag is chosen
    // already. The last check keeps an id from being listed twice, and submitting a chosen tag's
    // name does not untick it.
    if (!label || !canAdd || (held && chosen.includes(held.id))) return { added, chosen };
    // An existing tag with this label is reused under its own id, and only an unknown label
    // creates one. Offered tags are searched first, so they win if several tags share the label.
    const tag = held ?? createTag(label, solutionId, recordId);
    // A tag that is in the list already is only chosen. One found just in tagsStore, or newly
    // created, must also be added, or its id would be chosen without a row to show it.
    const isListed = tags.some(({ id }) => id === tag.id);
    return { added: isListed ? added : [...added, tag], chosen: [...chosen, tag.id] };
  };
  const finish = () => {
    // Works with the returned lists and not with the state, because a state update would not be
    // visible yet in the calls below.
    const edited = withTag(trimTyped(newLabel));
    // The form's value holds only ids, so the tag objects are handed over separately. All tags
    // added here go along, even those unticked again since.
    recordStore.setRecordModalTags(modalKey, [...editModal.tags, ...edited.added]);
    done(edited.chosen);
  };
  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <View style={styles.search}>
        <SearchInput value={search} onInputChange={setSearch} placeholder={t('field-types.tag.search-tag')} />
      </View>
      <HeaderDivider />
      <KeyboardList
        data={found}
        extraData={chosen}
        keyExtractor={({ id }) => id}
        renderItem={({ item: tag }) => (
          <CheckListItem
            tag={tag}
            isChecked={chosen.includes(tag.id)}
            handleCheckPress={() => setChosen(toggleValue(chosen, tag.id))}
            primaryColor={adaptiveSolutionColor}
          />
        )}
        ListEmptyComponent={search ? <NoSearchResults /> : undefined}
        ListFooterComponent={
          !canAdd || (isNothingFound && !(isRequired && offered.length === 0)) ? undefined : (
            <EditModalAddTagInput
              tagsList={tags}
              search={search}
              text={newLabel}
              onChangeText={setNewLabel}
              handleAddTag={(label) => {
                // Both states are set from one result, so the chosen id and its tag object arrive
                // together.
                const edited = withTag(label);
                setAdded(edited.added);
                setChosen(edited.chosen);
              }}
            />
          )
        }
        style={styles.list}
        contentContainerStyle={styles.listContent}
      />
    </>
  );
});
