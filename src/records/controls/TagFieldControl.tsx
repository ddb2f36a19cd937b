import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import type { TagModel } from '@/model/records/TagModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { Tag } from '@/ui/choices/Tag';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

const useStyles = makeStyles(() => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
}));

function getTagById(id: string, tags: readonly TagModel[]): TagModel | undefined {
  return tags.find((tag) => tag.id === id);
}

export const TagFieldControl = observer(function TagFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const styles = useStyles();
  const form = useRecordForm();
  const { tags } = useRecordModalData().editModal;
  const ids = [...new Set(asList(form.getValue(field.slug)).map(plainText))];
  return (
    <ModalFieldWrapper
      {...props}
      modalType={Modal.tagEditModal}
      testID="add-tag-plus-button"
      hasButtons={ids.length > 0}
    >
      <ValueWithArrow hasArrow={editable}>
        {ids.length > 0 ? (
          <View style={styles.chips}>
            {ids.map((id) => (
              <Tag
                key={id}
                label={getTagById(id, tags)?.label ?? ''}
                hasDeleteButton={editable}
                handleDelete={() =>
                  form.setValue(
                    field.slug,
                    ids.filter((other) => other !== id),
                  )
                }
              />
            ))}
          </View>
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
