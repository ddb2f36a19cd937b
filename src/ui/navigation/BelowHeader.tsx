import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ClearOfBars } from '../sheets/ClearOfBars';

interface Props {
  children: ReactNode;
  /** From the navigation, where this is the layout of screens that may have a header. */
  options?: { headerShown?: boolean };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * The content of a full screen below its header. The header has left room for the status bar and reaches to both sides of
 * the window; the content ends where the system's bars or the camera begin.
 */
export function BelowHeader({ children, options: { headerShown = true } = {} }: Props) {
  const { left, right } = useSafeAreaInsets();
  if (!headerShown) return <>{children}</>;
  return (
    <View style={[styles.fill, { paddingLeft: left, paddingRight: right }]}>
      <ClearOfBars hasRoomAbove hasRoomBelow={false}>
        {children}
      </ClearOfBars>
    </View>
  );
}
