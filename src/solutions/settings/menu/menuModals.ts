import { Modal } from '@/model/records/Modal';

/** The solution menu and the sheets that open over it. */
const menuModals: readonly Modal[] = [
  Modal.editSolution,
  Modal.duplicateSolution,
  Modal.solutionInfo,
  Modal.solutionPermission,
];

export function isMenuModal(modal: Modal): boolean {
  return menuModals.includes(modal);
}
