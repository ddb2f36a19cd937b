import { type ComponentRef, type ReactNode, useRef } from 'react';
import type { View } from 'react-native';
import { useSheetFocus } from '../hooks/useSheetFocus';
import { SheetCard } from './SheetCard';

/** The frame of a sheet that is a transparent screen, where the system has no native one. */
export function SheetFrame({ children, onClose }: { children: ReactNode; onClose?: () => void }) {
  const sheet = useRef<ComponentRef<typeof View>>(null);
  useSheetFocus(sheet, onClose);
  return (
    <SheetCard ref={sheet} onClose={onClose} role="dialog" aria-modal tabIndex={-1}>
      {children}
    </SheetCard>
  );
}
