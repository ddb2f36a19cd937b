import { createContext, type ReactNode, useContext, useEffect, useId, useState } from 'react';
import { Modal, type ViewProps } from 'react-native';
import { GestureRoot } from '@/platform/GestureRoot';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { useDownwardSwipe } from '../hooks/useDownwardSwipe';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';
import { useReturnFocus } from '../hooks/useReturnFocus';
import { makeStyles } from '../theme/makeStyles';
import { ClearOfBars, useRoomForBars } from './ClearOfBars';
import { DialogTitleId } from './dialogTitle';
import { SheetCard } from './SheetCard';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  children: ReactNode;
  testID?: string;
  closeOnSwipe?: boolean;
  /** Whether `onClose` may keep the sheet open, to ask first: then iOS must not dismiss it on its own. */
  mayStayOpen?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  sheet: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
}));

/**
 * Whether the sheet around another one is open. Sheets that were hidden together open one after the other: the
 * system lays each above those that opened before it.
 */
const IsOuterSheetOpen = createContext(true);

/** A native modal in the form-sheet presentation; the caller holds the visibility state. */
export function FormSheetModal({
  isVisible,
  onClose,
  children,
  testID = 'form-sheet-modal',
  closeOnSwipe = true,
  mayStayOpen = false,
}: Props) {
  const swipeHandlers = useDownwardSwipe(closeOnSwipe ? onClose : undefined);
  const titleId = useId();
  const isShown = useContext(IsOuterSheetOpen) && isVisible;
  const [isOpen, setIsOpen] = useState(false);
  // The second render is intended: the sheets inside must open after this one.
  // oxlint-disable-next-line react/set-state-in-effect
  useEffect(() => setIsOpen(isShown), [isShown]);
  useReturnFocus(isShown);
  const content = <IsOuterSheetOpen value={isOpen}>{children}</IsOuterSheetOpen>;
  if (!sheetPresentation.drawsOwnFrame) {
    // Nothing to animate when it closes: a hidden modal would only cost time whenever its screen renders.
    if (!isShown) return null;
    return (
      <Modal transparent animationType="none" aria-labelledby={titleId} onRequestClose={onClose}>
        <SheetCard testID={testID} onClose={closeOnSwipe ? onClose : undefined} {...swipeHandlers}>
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
      onRequestClose={onClose}
    >
      <NativeSheet testID={testID} {...swipeHandlers}>
        {content}
      </NativeSheet>
    </Modal>
  );
}

/** Android has no form sheets: there, the modal fills the window. */
function NativeSheet({ children, ...props }: ViewProps) {
  const styles = useStyles();
  const { top, bottom } = useRoomForBars(useKeyboardHeight());
  return (
    // Android recognises gestures only inside of a gesture root, and a modal is a window of its own.
    <GestureRoot {...props} style={[styles.sheet, { paddingTop: top, paddingBottom: bottom }]}>
      <ClearOfBars>{children}</ClearOfBars>
    </GestureRoot>
  );
}
