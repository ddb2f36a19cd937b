import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '@/platform/device';

/** The insets of the window, for a sheet that opens from within another one. */
const WindowInsets = createContext<EdgeInsets | null>(null);

/** Unlike `useSafeAreaInsets`, this knows the bars inside of a sheet, too. */
export function useWindowInsets(): EdgeInsets {
  const insets = useSafeAreaInsets();
  return useContext(WindowInsets) ?? insets;
}

type Props = {
  children: ReactNode;
  /** On iOS a native sheet begins below the status bar, and the system says so itself. */
  hasRoomAbove?: boolean;
  hasRoomBelow: boolean;
};

/**
 * The content of a frame that has left room for the system's bars and the camera, always at the sides: for
 * `useSafeAreaInsets`, there are none inside of it.
 */
export function ClearOfBars({ children, hasRoomAbove = isAndroid, hasRoomBelow }: Props) {
  const insets = useWindowInsets();
  const inside = useMemo(
    () => ({
      top: hasRoomAbove ? 0 : insets.top,
      right: 0,
      bottom: hasRoomBelow ? 0 : insets.bottom,
      left: 0,
    }),
    [insets, hasRoomAbove, hasRoomBelow],
  );
  return (
    <WindowInsets value={insets}>
      <SafeAreaInsetsContext value={inside}>{children}</SafeAreaInsetsContext>
    </WindowInsets>
  );
}
