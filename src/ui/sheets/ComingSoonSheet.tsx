/*
 * Shows a sheet with a notice in place of real content; the header's button and the sheet's own
 * closing both go through the same callback.
 */
import { ComingSoon } from '../feedback/ComingSoon';
import { FormSheetModal } from './FormSheetModal';
import { ModalHeader } from './ModalHeader';

interface Props {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

/** The placeholder of a sheet that is not built yet. */
export function ComingSoonSheet({ isVisible, setIsVisible }: Props) {
  // Only asks the caller to hide the sheet; it stays until `isVisible` changes.
  const close = () => setIsVisible(false);
  return (
    <FormSheetModal isVisible={isVisible} onClose={close}>
      <ModalHeader leftComponent="none" onClose={close} />
      <ComingSoon />
    </FormSheetModal>
  );
}
