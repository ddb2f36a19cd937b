import { noticeDeleted } from '@/stores/noticeDeleted';
import { changeWindow, useChangeReport, type WindowValues } from './useChangeReport';

/**
 * For what members change in the view itself, such as a folded group: shown at once, and taken back when it cannot be
 * saved. The member has seen an alert then, so this never rejects. Editors use `useChangeReport`, and stay open.
 */
export function useUpdateWindow() {
  const changeReport = useChangeReport();
  return async <Name extends Parameters<typeof changeWindow>[0]>(
    name: Name,
    changes: WindowValues<Name> | ((window: WindowValues<Name>) => WindowValues<Name>),
  ): Promise<void> => {
    const change = changeWindow(name, (window) =>
      typeof changes === 'function' ? changes(window) : changes,
    );
    await changeReport(change, { isShownAtOnce: true }).catch(noticeDeleted);
  };
}
