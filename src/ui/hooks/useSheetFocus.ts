import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** Devices manage the focus and close a sheet themselves. */
export function useSheetFocus(
  _sheet: RefObject<ComponentRef<typeof View> | null>,
  _onClose?: () => void,
): void {}
