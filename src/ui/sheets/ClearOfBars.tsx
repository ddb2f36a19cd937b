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

/**
 * The room that the frame of a native sheet leaves for the system's bars. On Android a sheet reaches to the edges of the
 * window, and a press on a bar goes to the system. On iOS the content itself keeps clear of the home indicator.
 */
export function useRoomForBars(keyboardHeight: number): { top: number; bottom: number } {
  const { top, bottom } = useWindowInsets();
  if (!isAndroid) return { top: 0, bottom: 0 };
  // The keyboard covers the navigation bar.
  return { top, bottom: keyboardHeight > 0 ? 0 : bottom };
}

type Props = { children: ReactNode; hasRoomBelow?: boolean };

/** The content of a frame that has left that room: for `useSafeAreaInsets`, there are no bars inside of it. */
export function ClearOfBars({ children, hasRoomBelow = isAndroid }: Props) {
  const insets = useWindowInsets();
  const inside = useMemo(
    () => ({ ...insets, top: isAndroid ? 0 : insets.top, bottom: hasRoomBelow ? 0 : insets.bottom }),
    [insets, hasRoomBelow],
  );
  return (
    <WindowInsets value={insets}>
      <SafeAreaInsetsContext value={inside}>{children}</SafeAreaInsetsContext>
    </WindowInsets>
  );
}
