import type { ReactElement } from 'react';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { NativeSheetContent } from '../sheets/NativeSheetContent';
import { SheetContent } from '../sheets/SheetContent';
import { SheetFrame } from '../sheets/SheetFrame';

interface Props {
  children: ReactElement;
  navigation: { goBack: () => void };
}

/** The frame of a sheet that is a screen: the app renders it where the system has no native one. */
export function SheetScreenLayout({ children, navigation }: Props) {
  const content = <SheetContent>{children}</SheetContent>;
  if (sheetPresentation.drawsOwnFrame) return <NativeSheetContent>{content}</NativeSheetContent>;
  return <SheetFrame onClose={() => navigation.goBack()}>{content}</SheetFrame>;
}
