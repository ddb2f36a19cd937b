import type { ReactElement } from 'react';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { SheetFrame } from '../sheets/SheetFrame';

interface Props {
  children: ReactElement;
  navigation: { goBack: () => void };
}

/** Draws the frame of a sheet where the system brings none. */
export function SheetScreenLayout({ children, navigation }: Props) {
  if (sheetPresentation.drawsOwnFrame) return children;
  return <SheetFrame onClose={() => navigation.goBack()}>{children}</SheetFrame>;
}
