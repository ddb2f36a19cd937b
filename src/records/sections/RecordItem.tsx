import { observer } from 'mobx-react-lite';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Controls } from '../controls/Controls';
import { useRecordForm } from '../form/RecordFormContext';

type Props = { field: FieldModel; recordId: string };

/** One field of the form. */
export const RecordItem = observer(function RecordItem({ field, recordId }: Props) {
  const { isGuest, isViewOnly, permissions } = useWorkspacePermissions(useRecordForm().storedRecord);
  const isGuestField = isGuest && !isViewOnly && traitsOf(field.field_type).guestsMayEdit;
  return (
    <Controls
      field={field}
      params={field.params}
      recordId={recordId}
      editable={isGuestField || permissions.canEditRecord}
    />
  );
});
