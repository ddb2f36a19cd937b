import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { ReadOnly } from './ReadOnly';
import { useFieldControl } from './useFieldControl';

type Props = FieldControlProps & Pick<ComponentProps<typeof ReadOnly>, 'separator' | 'prefix' | 'suffix'>;

/** What number, percent and currency fields have in common: one value, edited in one modal. */
export const NumericControl = observer(function NumericControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
  ...look
}: Props) {
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.currencyFieldEditModal);
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!editable} onPress={showFieldEditor}>
      <ReadOnly
        {...look}
        value={plainText(useRecordForm().getValue(field.slug))}
        precision={field.params.precision}
      />
    </FieldWrapper>
  );
});
