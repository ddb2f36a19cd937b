import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useState } from 'react';
import type { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';

type Props = {
  /** The sheet is open while this is the form's current edit modal. */
  name: Modal;
  testID?: string;
  /** Makes the sheet taller, for a list with a search field. */
  isTall?: boolean;
  /** Prevents closing by a swipe or a press outside, which would discard the input. */
  closesByButtonsOnly?: boolean;
  children: ReactNode;
} & Pick<ComponentProps<typeof ModalWrapper>, 'height' | 'isSafeTopInset'>;

/**
 * The frame of an edit modal. Its content is mounted only while open: a draft starts with the form's value
 * each time, and is discarded unless the member presses "Done".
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
