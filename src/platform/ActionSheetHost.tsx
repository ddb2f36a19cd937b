import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { type ReactElement, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dialogColors } from './dialogColors';
import { ActionSheetLook } from './useActionSheet';

/** On Android, the rows have a fixed height. Two lines of this size fit into one. */
const LARGEST_TEXT = 24;

/** Must wrap every screen that opens an action sheet. */
export function ActionSheetHost({ isDark, children }: { isDark: boolean; children: ReactElement }) {
  const { right, bottom, left } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  const look = useMemo(() => {
    const colors = dialogColors(isDark);
    return {
      userInterfaceStyle: isDark ? 'dark' : 'light',
      // Android draws the sheet to the window's edges, behind the navigation bar.
      containerStyle: {
        paddingRight: right,
        paddingBottom: bottom,
        paddingLeft: left,
        backgroundColor: colors.surface,
      },
      textStyle: { color: colors.text, fontSize: Math.min(16, LARGEST_TEXT / fontScale) },
      titleTextStyle: { color: colors.secondaryText },
      messageTextStyle: { color: colors.secondaryText },
      destructiveColor: colors.destructive,
    } as const;
  }, [isDark, fontScale, right, bottom, left]);
  return (
    <ActionSheetLook value={look}>
      <ActionSheetProvider>{children}</ActionSheetProvider>
    </ActionSheetLook>
  );
}
