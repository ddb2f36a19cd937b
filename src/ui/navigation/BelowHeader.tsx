import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { ClearOfBars } from '../sheets/ClearOfBars';

interface Props {
  children: ReactElement;
  options: NativeStackNavigationOptions;
}

/** The layout of screens with a system header, which has left room for the status bar already. */
export function BelowHeader({ children, options: { headerShown = true } }: Props) {
  if (!headerShown) return children;
  return (
    <ClearOfBars hasRoomAbove hasRoomBelow={false}>
      {children}
    </ClearOfBars>
  );
}
