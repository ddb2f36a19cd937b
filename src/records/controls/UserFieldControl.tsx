/*
 * Shows the members chosen in a user field and opens the member modal on a press. The ids come
 * from the record form and are drawn by the same component that the cells use, while an empty list
 * shows the placeholder. The wrapper is disabled when the field cannot be edited, which also hides
 * the arrow.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { UserField } from '@/cells/UserField';
import { asList } from '@/fields/readValue';
import { UserFieldDisplayFormat } from '@/model/fields/UserFieldDisplayFormat';
import { Modal } from '@/model/records/Modal';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';
import { useFieldControl } from './parts/useFieldControl';

export const UserFieldControl = observer(function UserFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  // Goes through asList so that the length check and the cell component both work on a list,
  // whatever shape the form holds.
  const memberIds = asList(useRecordForm().getValue(field.slug));
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.userFieldModal);
  // Avatars without names are drawn at the larger size.
  const isImageOnly = field.params.display_format === UserFieldDisplayFormat.avatarOnly;
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="add-person-arrow-button"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      <ValueWithArrow hasArrow={editable}>
        {memberIds.length > 0 ? (
          <View testID="user-field-wrapper">
            <UserField
              isEditRecord
              fieldValue={memberIds}
              params={field.params}
              size={isImageOnly ? AvatarSize.xl : AvatarSize.l}
            />
          </View>
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </FieldWrapper>
  );
});
