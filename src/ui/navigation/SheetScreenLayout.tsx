import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';
import { ClearOfBars, useRoomForBars } from '../sheets/ClearOfBars';
import { SheetContent } from '../sheets/SheetContent';
import { SheetFrame } from '../sheets/SheetFrame';

interface Props {
  children: ReactElement;
  navigation: { goBack: () => void };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Renders the sheet's frame where the system has no native one, and keeps the content clear of the system's bars. */
export function SheetScreenLayout({ children, navigation }: Props) {
  const content = <SheetContent>{children}</SheetContent>;
  if (sheetPresentation.drawsOwnFrame) return <NativeSheetContent>{content}</NativeSheetContent>;
  return <SheetFrame onClose={() => navigation.goBack()}>{content}</SheetFrame>;
}

/** The system's sheet begins below the status bar, but ends at the window's edge. */
function NativeSheetContent({ children }: Pick<Props, 'children'>) {
  const { bottom } = useRoomForBars(useKeyboardHeight());
  return (
    <View style={[styles.fill, { paddingBottom: bottom }]}>
      <ClearOfBars>{children}</ClearOfBars>
    </View>
  );
}
