import { type ReactNode, useId } from 'react';
import { isAndroid } from '@/platform/device';
import { GestureRoot } from '@/platform/GestureRoot';
import { Modal } from '@/platform/Modal';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { useReturnFocus } from '../hooks/useReturnFocus';
import { makeStyles } from '../theme/makeStyles';
import { useWindowInsets } from './ClearOfBars';
import { DialogTitleId } from './dialogTitle';
import { NativeSheetContent } from './NativeSheetContent';
import { SheetCard } from './SheetCard';
import { SheetContent, useIsShown } from './SheetContent';
import { useGuardedClose } from './useGuardedClose';
import { downwards, useSheetSwipe } from './useSheetSwipe';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  children: ReactNode;
  testID?: string;
  closeOnSwipe?: boolean;
  /** Whether there are unsaved changes, if they are held above the sheet: its content uses `useUnsaved`. */
  hasChanges?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  sheet: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
}));

/**
 * A native modal in the form-sheet presentation; the caller holds the visibility state. It is hidden while its screen
 * has no focus, and asks before it closes if its content has unsaved changes.
 */
export function FormSheetModal({
  isVisible,
  onClose,
  children,
  testID = 'form-sheet-modal',
  closeOnSwipe = true,
  hasChanges,
}: Props) {
  const isShown = useIsShown(isVisible);
  const { close, mayStayOpen, guard } = useGuardedClose(isVisible, isShown, onClose, hasChanges);
  const titleId = useId();
  useReturnFocus(isShown);
  const content = <SheetContent guard={guard}>{children}</SheetContent>;
  if (!sheetPresentation.drawsOwnFrame) {
    // Nothing to animate when it closes: a hidden modal would only cost time whenever its screen renders.
    if (!isShown) return null;
    return (
      <Modal transparent animationType="none" aria-labelledby={titleId} onRequestClose={close}>
        <SheetCard testID={testID} tabIndex={-1} onClose={closeOnSwipe ? close : undefined}>
          <DialogTitleId value={titleId}>{content}</DialogTitleId>
        </SheetCard>
      </Modal>
    );
  }
  return (
    <Modal
      visible={isShown}
      presentationStyle="formSheet"
      animationType="slide"
      allowSwipeDismissal={closeOnSwipe && !mayStayOpen}
      onRequestClose={close}
    >
      <NativeSheet testID={testID} onSwipe={closeOnSwipe ? close : undefined}>
        {content}
      </NativeSheet>
    </Modal>
  );
}

type NativeSheetProps = { testID: string; onSwipe?: () => void; children: ReactNode };

/** Android has no form sheets: there, the modal fills the window. */
function NativeSheet({ testID, onSwipe, children }: NativeSheetProps) {
  const styles = useStyles();
  const swipeHandlers = useSheetSwipe(downwards, onSwipe);
  const { top } = useWindowInsets();
  return (
    // Android recognises gestures only inside of a gesture root, and a modal is a window of its own.
    <GestureRoot
      testID={testID}
      {...swipeHandlers}
      style={[styles.sheet, { paddingTop: isAndroid ? top : 0 }]}
    >
      <NativeSheetContent>{children}</NativeSheetContent>
    </GestureRoot>
  );
}
