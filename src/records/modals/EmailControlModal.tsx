import { observer } from 'mobx-react-lite';
import { readEmails } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { isValidEmail } from '@/utils/validators';
import { MailTo } from '../controls/parts/addressButtons';
import { useRecordForm } from '../form/RecordFormContext';
import { checkValueForUnique } from '../form/uniqueValues';
import { AddressesEditor } from './AddressesEditor';
import { EditSheet } from './EditSheet';
import { useEditModal } from './useEditModal';

export function EmailControlModal() {
  return (
    <EditSheet name={Modal.emailFieldEditModal} testID="email-control-modal" isSafeTopInset>
      <EmailEditor />
    </EditSheet>
  );
}

const EmailEditor = observer(function EmailEditor() {
  const { t } = useTranslation();
  const { field } = useEditModal();
  const { uniqueScope } = useRecordForm();
  return (
    <AddressesEditor
      readEntries={readEmails}
      inputTestID="email-input"
      placeholder={t('field-types.email.defaults.placeholder')}
      addButtonTitle={t('solutions.fields.add-email')}
      isValid={isValidEmail}
      invalidText={t('user-password.reset.email-error')}
      areTaken={(addresses) =>
        Boolean(field.params.unique) &&
        checkValueForUnique(field.slug, addresses, field.field_type, uniqueScope)
      }
      renderButton={(email) => <MailTo email={email} />}
    />
  );
});
