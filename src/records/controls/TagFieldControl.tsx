/*
 * Shows a record's tags as chips inside a wrapper that opens the tag modal, and removes a tag when
 * its delete button is pressed. The ids come from the record form and the labels are looked up in
 * the tag store, with the tags held by the edit modal passed along. When an id has no label, an
 * invisible child asks for the tags again.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { findTag } from '@/fields/findTag';
import { asList, plainText } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { Tag } from '@/ui/choices/Tag';
import { GrowingList } from '@/ui/lists/GrowingList';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useLatest } from '@/utils/useLatest';
import { useRecordForm } from '../form/RecordFormContext';
import { useFieldData } from '../useFieldData';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

const useStyles = makeStyles(() => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
}));

/** Loads the tags again: a colleague has created one since the form was opened. */
const MissingTags = observer(function MissingTags() {
  const { fetchTags } = useFieldData(false);
  const load = useLatest(fetchTags);
  // Runs once per mount, because the ref that is its dependency stays the same across renders. To
  // fetch again, the parent has to mount a new instance.
  useEffect(() => void load.current(), [load]);
  return null;
});

export const TagFieldControl = observer(function TagFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const styles = useStyles();
  const form = useRecordForm();
  // Repeated ids are dropped because each id is also a React key: a, b, a becomes a, b. A deletion
  // writes this shortened list back.
  const ids = [...new Set(asList(form.getValue(field.slug)).map(plainText))];
  const { tagsById } = useStores().tagsStore;
  const { editModal, isLoading } = useRecordModalData();
  const getLabel = (id: string) => findTag(tagsById, field.params, id, editModal.tags)?.label;
  // Doubles as the key of MissingTags. With ids a, b, c and a label only for a, it is "b,c", which
  // mounts one fetch. If the fetch finds neither, the key is unchanged and nothing loops; a
  // different set of unknown ids mounts a new fetch.
  const unknownIds = isLoading ? '' : ids.filter((id) => getLabel(id) === undefined).join();
  return (
    <ModalFieldWrapper
      {...props}
      modalType={Modal.tagEditModal}
      testID="add-tag-plus-button"
      hasButtons={ids.length > 0}
    >
      {unknownIds ? <MissingTags key={unknownIds} /> : null}
      <ValueWithArrow hasArrow={editable}>
        {ids.length > 0 ? (
          <View style={styles.chips}>
            <GrowingList>
              {ids.map((id) => (
                <Tag
                  key={id}
                  label={getLabel(id) ?? ''}
                  hasDeleteButton={editable}
                  handleDelete={() =>
                    form.setValue(
                      field.slug,
                      ids.filter((other) => other !== id),
                    )
                  }
                />
              ))}
            </GrowingList>
          </View>
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
