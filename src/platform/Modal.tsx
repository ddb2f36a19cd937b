import { Modal as NativeModal, type ModalProps } from 'react-native';

const allOrientations: ModalProps['supportedOrientations'] = [
  'portrait',
  'portrait-upside-down',
  'landscape',
];

/** The system's modal, in any orientation: by default, an iPhone on its side turns upright as long as one is open. */
export function Modal(props: ModalProps) {
  return <NativeModal supportedOrientations={allOrientations} {...props} />;
}
