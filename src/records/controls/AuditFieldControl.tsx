import { observer } from 'mobx-react-lite';
import { AuditField } from '@/cells/AuditField';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

/** Read-only: the member who created or last updated the record, and the date without the time. */
export const AuditFieldControl = observer(function AuditFieldControl({
  field,
  isSubItem,
}: FieldControlProps) {
  const { date_format, display_format } = field.params;
  const value = useRecordForm().getValue(field.slug);
  return (
    <FieldWrapper field={field} isSubItem={isSubItem}>
      {isEmptyValue(value) ? (
        <RecordPlaceholder />
      ) : (
        <AuditField fieldValue={value} params={{ date_format, display_format }} />
      )}
    </FieldWrapper>
  );
});
