import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import type { Modal } from '@/model/records/Modal';
import type { FieldControlProps } from '../FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

type Props = FieldControlProps &
  Pick<ComponentProps<typeof FieldWrapper>, 'hasButtons' | 'testID' | 'children'> & {
    modalType: Modal;
  };

/** The frame of a control whose value is edited in a modal. */
export const ModalFieldWrapper = observer(function ModalFieldWrapper({
  field,
  editable = true,
  recordId = '',
  isSubItem,
  modalType,
  hasButtons,
  testID,
  children,
}: Props) {
  const { showFieldEditor } = useFieldControl(field, recordId, modalType);
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      hasButtons={hasButtons}
      testID={testID}
      disabled={!editable}
      onPress={showFieldEditor}
    >
      {children}
    </FieldWrapper>
  );
});
