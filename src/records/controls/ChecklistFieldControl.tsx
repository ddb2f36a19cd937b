import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { readChecklist, withItems } from '@/ui/checklist/ChecklistValue';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ChecklistEdit } from './parts/ChecklistEdit';
import { ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';
import { useFieldControl } from './parts/useFieldControl';

/** Shows the whole list; it can be edited only in its modal. */
export const ChecklistFieldControl = observer(function ChecklistFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const form = useRecordForm();
  const canOpen = !useIsViewOnly() && editable;
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.checklistEditModal);
  const value = readChecklist(form.getValue(field.slug));
  const { items } = value;

  const counted = withItems(value, items);
  // What the table knows may lack the items. Until the record has loaded, a correction would count as newer than it.
  const isMiscounted =
    !form.isLoading &&
    (counted.total_items !== value.total_items || counted.completed_items !== value.completed_items);
  useEffect(() => {
    // Correcting the counts is not a change by the member, so the form must not count as changed.
    if (isMiscounted && !form.isChanged(field.slug)) form.setStoredValues({ [field.slug]: counted });
  });
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!canOpen} onPress={showFieldEditor}>
      {items.length > 0 ? (
        <View pointerEvents="none">
          <ChecklistEdit items={items} color={getSetting('checklistfield', field.params, 'color')} />
        </View>
      ) : (
        <ValueWithArrow hasArrow={canOpen}>
          <RecordPlaceholder />
        </ValueWithArrow>
      )}
    </FieldWrapper>
  );
});
