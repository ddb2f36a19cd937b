import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { UserField } from '@/cells/UserField';
import { asList } from '@/fields/readValue';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { UserFieldDisplayFormat } from '@/model/fields/UserFieldDisplayFormat';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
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
  const { memberSelectionStore } = useStores();
  const memberIds = asList(useRecordForm().getValue(field.slug));
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.userFieldModal);
  const isImageOnly = field.params.display_format === UserFieldDisplayFormat.avatarOnly;
  const openEditor = () => {
    memberSelectionStore.setUserFieldEntriesAllowed(
      allowsSeveral(field) ? UserFieldEntriesAllowed.multiple : UserFieldEntriesAllowed.single,
    );
    showFieldEditor();
  };
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="add-person-arrow-button"
      disabled={!editable}
      onPress={openEditor}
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
