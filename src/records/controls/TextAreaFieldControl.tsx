/*
 * Shows the long text of a field and opens the text area modal for editing. The text is read from
 * the record form on each render, so a change made there appears here without any local copy, and
 * an empty value leaves the translated placeholder to TextDisplay.
 */
import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

export const TextAreaFieldControl = observer(function TextAreaFieldControl(props: FieldControlProps) {
  const { field } = props;
  const { t } = useTranslation();
  const value = plainText(useRecordForm().getValue(field.slug));
  return (
    <ModalFieldWrapper {...props} modalType={Modal.editTextArea}>
      <TextDisplay testID="control-text-area" value={value} placeholder={t('record.placeholders.text')} />
    </ModalFieldWrapper>
  );
});
