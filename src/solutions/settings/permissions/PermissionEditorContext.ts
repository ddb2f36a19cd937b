import { createContext, useContext } from 'react';
import type { PermissionEditor } from './PermissionEditor';

export const PermissionEditorContext = createContext<PermissionEditor | null>(null);

/** The editor that the permission sheet and the sheets above it share. */
export function usePermissionEditor(): PermissionEditor {
  const editor = useContext(PermissionEditorContext);
  if (!editor) throw new Error('Only the sheets of SolutionPermission have a permission editor');
  return editor;
}
