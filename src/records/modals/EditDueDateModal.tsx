import { useState } from 'react';
import { formatSubmitDate, Range } from '@/fields/dates/dateRangeEditing';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { EditSheet } from './EditSheet';
import { RangeSheet } from './RangeSheet';

export function EditDueDateModal() {
  const { t } = useTranslation();
  const [focus, setFocus] = useState<Range>(Range.end);
  return (
    <EditSheet name={Modal.dueDateFieldEditor} isSafeTopInset>
      <RangeSheet
        startTitle={t('field-types.due-date.edit-modal.start-date')}
        endTitle={t('field-types.due-date.edit-modal.due-date')}
        focus={focus}
        setFocus={setFocus}
        complete={formatSubmitDate}
      />
    </EditSheet>
  );
}
