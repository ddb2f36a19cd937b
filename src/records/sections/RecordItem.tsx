import { observer } from 'mobx-react-lite';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Controls } from '../controls/Controls';

type Props = { field: FieldModel; recordId: string };

/** Guests report progress and sign, whatever else they may do. */
const guestFields: readonly FieldType[] = [FieldType.statusfield, FieldType.signaturefield];

/** One field of the form. */
export const RecordItem = observer(function RecordItem({ field, recordId }: Props) {
  const { isGuest, isViewOnly, permissions } = useWorkspacePermissions();
  const isGuestField = isGuest && !isViewOnly && guestFields.includes(field.field_type);
  return (
    <Controls
      field={field}
      params={field.params}
      recordId={recordId}
      editable={isGuestField || permissions.canEditRecord}
    />
  );
});
