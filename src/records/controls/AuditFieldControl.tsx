import { observer } from 'mobx-react-lite';
import { AuditField } from '@/cells/AuditField';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

/** Read-only: the member who created or last updated the record, and the date without the time. */
export const AuditFieldControl = observer(function AuditFieldControl({
  field,
  isSubItem,
}: FieldControlProps) {
  const { date_format, display_format } = field.params;
  return (
    <FieldWrapper field={field} isSubItem={isSubItem}>
      <AuditField
        fieldValue={useRecordForm().getValue(field.slug)}
        params={{ date_format, display_format }}
      />
    </FieldWrapper>
  );
});
