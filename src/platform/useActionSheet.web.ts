import { createOpenList } from './openList';
import type { ActionSheet, ActionSheetOptions } from './useActionSheet';

export type { ActionSheet, ActionSheetOptions };

export interface OpenActionSheet {
  options: ActionSheetOptions;
  callback: (index?: number) => void | Promise<void>;
}

/** The open sheets, which `ActionSheetHost` renders. */
export const openActionSheets = createOpenList<OpenActionSheet>();

const actionSheet: ActionSheet = {
  showActionSheetWithOptions: (options, callback) => openActionSheets.open({ options, callback }),
};

export function useActionSheet(): ActionSheet {
  return actionSheet;
}
