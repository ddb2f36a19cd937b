import { useState } from 'react';
import { formatSubmitData, Range } from '@/fields/dates/dateRangeEditing';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { EditSheet } from './EditSheet';
import { RangeSheet } from './RangeSheet';

export function DateRangeEditModal() {
  const { t } = useTranslation();
  const [focus, setFocus] = useState<Range>(Range.start);
  return (
    <EditSheet name={Modal.dateRangeEditModal} isSafeTopInset>
      <RangeSheet
        startTitle={t('field-types.date-range.defaults.default-modal-picker.start-date-label')}
        endTitle={t('field-types.date-range.defaults.default-modal-picker.end-date-label')}
        focus={focus}
        setFocus={setFocus}
        complete={formatSubmitData}
      />
    </EditSheet>
  );
}
