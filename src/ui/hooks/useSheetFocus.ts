import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** Devices move the focus and close a sheet on their own. */
export function useSheetFocus(
  _sheet: RefObject<ComponentRef<typeof View> | null>,
  _onClose?: () => void,
): void {}
