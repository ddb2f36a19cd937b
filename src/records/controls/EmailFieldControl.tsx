import { Modal } from '@/model/Modal';
import { MailTo } from './addressButtons';
import { AddressListControl } from './AddressListControl';
import type { FieldControlProps } from './FieldControlProps';

export function EmailFieldControl(props: FieldControlProps) {
  return (
    <AddressListControl
      {...props}
      modalType={Modal.emailFieldEditModal}
      testID="record-email"
      renderButton={(email) => <MailTo email={email} />}
    />
  );
}
