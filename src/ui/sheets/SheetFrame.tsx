import { type ComponentRef, type ReactNode, useId, useRef } from 'react';
import type { View } from 'react-native';
import { useSheetFocus } from '../hooks/useSheetFocus';
import { DialogTitleId } from './dialogTitle';
import { SheetCard } from './SheetCard';

/** The frame of a sheet that is a transparent screen, where the system has no native one. */
export function SheetFrame({ children, onClose }: { children: ReactNode; onClose?: () => void }) {
  const sheet = useRef<ComponentRef<typeof View>>(null);
  const titleId = useId();
  useSheetFocus(sheet, onClose);
  return (
    <DialogTitleId value={titleId}>
      <SheetCard
        ref={sheet}
        onClose={onClose}
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        tabIndex={-1}
      >
        {children}
      </SheetCard>
    </DialogTitleId>
  );
}
