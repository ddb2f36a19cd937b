import { useActionSheet as useNativeActionSheet } from '@expo/react-native-action-sheet';
import { useMemo } from 'react';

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
  const { showActionSheetWithOptions: show } = useNativeActionSheet();
  return useMemo(
    () => ({
      // Android draws the sheet in the app's own view: without `useModal`, an open modal would cover it.
      showActionSheetWithOptions: (options, callback) => show({ ...options, useModal: true }, callback),
    }),
    [show],
  );
}
