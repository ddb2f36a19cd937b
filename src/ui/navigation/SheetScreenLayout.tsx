import type { ReactElement } from 'react';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { SheetFrame } from '../sheets/SheetFrame';

interface Props {
  children: ReactElement;
  navigation: { goBack: () => void };
}

/** Renders the sheet's frame where the system has no native one. */
export function SheetScreenLayout({ children, navigation }: Props) {
  if (sheetPresentation.drawsOwnFrame) return children;
  return <SheetFrame onClose={() => navigation.goBack()}>{children}</SheetFrame>;
}
