import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useState } from 'react';
import type { Modal } from '@/model/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { FormSheetModal } from '@/ui/FormSheetModal';
import { ModalWrapper } from '@/ui/ModalWrapper';

type Props = {
  /** The sheet shows while the form's edit modal has this name. */
  name: Modal;
  testID?: string;
  /** A tall sheet has room for a list that is searched. */
  isTall?: boolean;
  /** What was typed cannot be dropped by a stray swipe or a press beside the sheet. */
  closesByButtonsOnly?: boolean;
  children: ReactNode;
} & Pick<ComponentProps<typeof ModalWrapper>, 'height' | 'isSafeTopInset'>;

/**
 * The frame of an edit modal. Its content exists only while it is shown: a draft starts with the form's value
 * at every opening, and is dropped by every closing that is not "Done".
 */
export const EditSheet = observer(function EditSheet({
  name,
  testID,
  isTall = false,
  closesByButtonsOnly = false,
  children,
  ...frame
}: Props) {
  const { recordStore } = useStores();
  const { modalKey, editModal } = useRecordModalData();
  const isVisible = editModal.modalType === name;
  const [wasOpened, setWasOpened] = useState(false);
  if (isVisible && !wasOpened) setWasOpened(true);
  if (!isVisible && !wasOpened) return null;

  const close = () => recordStore.closeRecordEditModal(modalKey);
  if (isTall) {
    return (
      <FormSheetModal testID={testID} isVisible={isVisible} onClose={close}>
        {isVisible ? children : null}
      </FormSheetModal>
    );
  }
  return (
    <ModalWrapper
      {...frame}
      testId={testID}
      isVisible={isVisible}
      isDefaultPaddings={false}
      onClose={closesByButtonsOnly ? undefined : close}
    >
      {children}
    </ModalWrapper>
  );
});
