/*
 * Sets up the shared address list for emails: how entries are read from the value, which modal
 * edits them, and the mail button beside each one.
 */
import { readEmails } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import type { FieldControlProps } from './FieldControlProps';
import { MailTo } from './parts/addressButtons';
import { AddressListControl } from './parts/AddressListControl';

export function EmailFieldControl(props: FieldControlProps) {
  return (
    <AddressListControl
      {...props}
      modalType={Modal.emailFieldEditModal}
      testID="record-email"
      readEntries={readEmails}
      renderButton={(email) => <MailTo email={email} />}
    />
  );
}
