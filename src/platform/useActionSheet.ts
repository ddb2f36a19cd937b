import { useActionSheet as useNativeActionSheet } from '@expo/react-native-action-sheet';

export interface ActionSheetOptions {
  options: string[];
  title?: string;
  message?: string;
  cancelButtonIndex?: number;
  destructiveButtonIndex?: number | number[];
  disabledButtonIndices?: number[];
}

export interface ActionSheet {
  /** The callback gets the index of the chosen option; dismissing the sheet counts as "cancel". */
  showActionSheetWithOptions(
    options: ActionSheetOptions,
    callback: (index?: number) => void | Promise<void>,
  ): void;
}

export function useActionSheet(): ActionSheet {
  return useNativeActionSheet();
}
