/*
 * Shows the editing sheet for a field that holds email addresses. The editing itself is left to
 * AddressesEditor, and this code supplies what is particular to email: how entries are read from
 * the value, how one is validated, the texts, and the button that goes with an address.
 */
import { readEmails } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { isValidEmail } from '@/utils/validators';
import { MailTo } from '../controls/parts/addressButtons';
import { AddressesEditor } from './AddressesEditor';
import { EditSheet } from './EditSheet';

export function EmailControlModal() {
  return (
    <EditSheet name={Modal.emailFieldEditModal} testID="email-control-modal" isSafeTopInset>
      <EmailEditor />
    </EditSheet>
  );
}

function EmailEditor() {
  const { t } = useTranslation();
  return (
    <AddressesEditor
      readEntries={readEmails}
      inputTestID="email-input"
      placeholder={t('field-types.email.defaults.placeholder')}
      addButtonTitle={t('solutions.fields.add-email')}
      isValid={isValidEmail}
      invalidText={t('user-password.reset.email-error')}
      renderButton={(email) => <MailTo email={email} />}
    />
  );
}
