import { Modal } from 'react-native';
import { SimpleLoader } from './SimpleLoader';

/** Blocks the whole app, open sheets included, for as long as it exists. */
export function Loader() {
  return (
    <Modal transparent visible animationType="none">
      <SimpleLoader />
    </Modal>
  );
}
