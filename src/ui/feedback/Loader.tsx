import { Modal } from '@/platform/Modal';
import { SimpleLoader } from './SimpleLoader';

/** Blocks the whole app, including open sheets, while mounted. */
export function Loader() {
  return (
    <Modal transparent visible animationType="none">
      <SimpleLoader />
    </Modal>
  );
}
