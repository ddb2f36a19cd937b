import { observer } from 'mobx-react-lite';
import { FirstCreatedField } from '@/cells/AuditField';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

/** Read-only: the member who created or last updated the record, and the date without the time. */
const AuditFieldControl = observer(function AuditFieldControl({ field, isSubItem }: FieldControlProps) {
  const { date_format, display_format } = field.params;
  return (
    <FieldWrapper field={field} isSubItem={isSubItem}>
      <FirstCreatedField
        fieldValue={useRecordForm().getValue(field.slug)}
        params={{ date_format, display_format }}
      />
    </FieldWrapper>
  );
});

export const FirstCreatedFieldControl = AuditFieldControl;
export const LastUpdatedFieldControl = AuditFieldControl;
