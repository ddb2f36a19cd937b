import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './ModalFieldWrapper';
import { TextDisplay } from './textDisplays';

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
