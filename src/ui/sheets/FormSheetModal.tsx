import { type ReactNode, useId } from 'react';
import { Modal, View } from 'react-native';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { useDownwardSwipe } from '../hooks/useDownwardSwipe';
import { useReturnFocus } from '../hooks/useReturnFocus';
import { makeStyles } from '../theme/makeStyles';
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

/** A native modal in the form-sheet presentation; the caller holds the visibility state. */
export function FormSheetModal({
  isVisible,
  onClose,
  children,
  testID = 'form-sheet-modal',
  closeOnSwipe = true,
  mayStayOpen = false,
}: Props) {
  const styles = useStyles();
  const swipeHandlers = useDownwardSwipe(closeOnSwipe ? onClose : undefined);
  const titleId = useId();
  useReturnFocus(isVisible);
  if (!sheetPresentation.drawsOwnFrame) {
    return (
      <Modal
        transparent
        visible={isVisible}
        animationType="none"
        aria-labelledby={titleId}
        onRequestClose={onClose}
      >
        <SheetCard testID={testID} onClose={closeOnSwipe ? onClose : undefined} {...swipeHandlers}>
          <DialogTitleId value={titleId}>{children}</DialogTitleId>
        </SheetCard>
      </Modal>
    );
  }
  return (
    <Modal
      visible={isVisible}
      presentationStyle="formSheet"
      animationType="slide"
      allowSwipeDismissal={closeOnSwipe && !mayStayOpen}
      onRequestClose={onClose}
    >
      <View testID={testID} style={styles.sheet} {...swipeHandlers}>
        {children}
      </View>
    </Modal>
  );
}
