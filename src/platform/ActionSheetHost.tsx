import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import type { ReactElement } from 'react';

/** Must wrap every screen that opens an action sheet. */
export function ActionSheetHost({ children }: { isDark: boolean; children: ReactElement }) {
  return <ActionSheetProvider>{children}</ActionSheetProvider>;
}
