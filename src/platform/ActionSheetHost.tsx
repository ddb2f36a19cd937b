import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { type ReactElement, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dialogColors } from './dialogColors';
import { ActionSheetLook } from './useActionSheet';

/** Must wrap every screen that opens an action sheet. */
export function ActionSheetHost({ isDark, children }: { isDark: boolean; children: ReactElement }) {
  const { bottom } = useSafeAreaInsets();
  const look = useMemo(() => {
    const colors = dialogColors(isDark);
    return {
      userInterfaceStyle: isDark ? 'dark' : 'light',
      // Android draws the sheet down to the window's edge, behind the navigation bar.
      containerStyle: { paddingBottom: bottom, backgroundColor: colors.surface },
      textStyle: { color: colors.text },
      titleTextStyle: { color: colors.secondaryText },
      messageTextStyle: { color: colors.secondaryText },
      destructiveColor: colors.destructive,
    } as const;
  }, [isDark, bottom]);
  return (
    <ActionSheetLook value={look}>
      <ActionSheetProvider>{children}</ActionSheetProvider>
    </ActionSheetLook>
  );
}
