import { type ComponentRef, type ReactNode, type Ref, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAndroid } from '@/platform/device';
import { keyboard } from '@/platform/keyboard';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';
import { ClearOfBars, useWindowInsets } from './ClearOfBars';

interface Props {
  children: ReactNode;
  ref?: Ref<ComponentRef<typeof View>>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * The content of a native sheet. It ends above the keyboard, beside the camera and, on Android, above the system's bar,
 * where a press would go to the system. On iOS the content itself keeps clear of the home indicator.
 */
export function NativeSheetContent({ children, ref }: Props) {
  const { right, bottom, left } = useWindowInsets();
  const barHeight = isAndroid ? bottom : 0;
  const isKeyboardOpen = useKeyboardHeight() > 0;
  // A field below the sheet may still have the focus. One in the sheet gets it later.
  useLayoutEffect(() => keyboard.dismiss(), []);
  return (
    <View
      ref={ref}
      style={[styles.fill, { paddingRight: right, paddingBottom: barHeight, paddingLeft: left }]}
    >
      <KeyboardAvoidingView spaceBelow={barHeight}>
        <ClearOfBars hasRoomBelow={isAndroid || isKeyboardOpen}>{children}</ClearOfBars>
      </KeyboardAvoidingView>
    </View>
  );
}
