import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, type RefObject, useState } from 'react';
import type { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useConfirmDrop } from '@/ui/hooks/useConfirmDrop';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';

type Props = {
  /** The sheet shows while the form's edit modal has this name. */
  name: Modal;
  testID?: string;
  /** A tall sheet has room for a list that is searched. */
  isTall?: boolean;
  /** What was typed cannot be dropped by a stray swipe or a press beside the sheet. */
  closesByButtonsOnly?: boolean;
  /** True while something long was written, which only a second press may drop. */
  isChanged?: RefObject<boolean>;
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
  isChanged,
  children,
  ...frame
}: Props) {
  const { recordStore } = useStores();
  const { modalKey, editModal } = useRecordModalData();
  const isVisible = editModal.modalType === name;
  const [wasOpened, setWasOpened] = useState(false);
  const confirmDrop = useConfirmDrop();
  if (isVisible && !wasOpened) setWasOpened(true);
  if (!isVisible && !wasOpened) return null;

  const drop = () => recordStore.closeRecordEditModal(modalKey);
  const close = () => (isChanged?.current ? confirmDrop(drop) : drop());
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
