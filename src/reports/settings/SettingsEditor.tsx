import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isIOS } from '@/platform/device';
import { Touchable } from '@/ui/buttons/Touchable';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader, type ModalHeaderProps } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useHolds } from '@/utils/useHolds';
import { BlockDoneContext } from './useBlockDone';
import { useCloseWithView } from './useCloseWithView';

interface Props {
  title: string;
  leftButton?: ModalHeaderProps['leftComponent'];
  rightButton?: ModalHeaderProps['rightComponent'];
  /** Whether the draft differs from what the sheet has opened with. */
  hasChanges: boolean;
  /** The sheet closes when the returned promise has resolved, and stays open when it rejects. */
  onDone: () => void | Promise<void>;
  /** Whether the right button is enabled. */
  isComplete?: boolean;
  /** Whether something that the content needs is not there yet. */
  isLoading?: boolean;
  /** Shows "Clear All". */
  onClear?: () => void;
  clearTestID?: string;
  backgroundColor?: string;
  children: ReactNode;
}

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  loading: { flex: 1 },
  clear: { alignSelf: 'flex-end', minHeight: 40, justifyContent: 'center', paddingHorizontal: 16 },
}));

/**
 * The sheet of a view setting: edits a draft, which `Back` drops and the right button saves. Every other way of closing
 * it asks first.
 */
export const SettingsEditor = observer(function SettingsEditor({
  title,
  leftButton = 'back',
  rightButton = 'done',
  isComplete = true,
  isLoading = false,
  hasChanges,
  onDone,
  onClear,
  clearTestID,
  backgroundColor,
  children,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const [isBlocked, blockDone] = useHolds();
  const leave = useConfirmLeave(hasChanges || isBlocked);
  const { saveAndClose } = useSaveAndClose(leave, { keepsOpened: true });
  useCloseWithView(leave);

  return (
    <View style={[styles.screen, backgroundColor ? { backgroundColor } : null]}>
      <ModalHeader
        hasBorderTopRadius
        hasTopBar={isIOS}
        title={title}
        backgroundColor={backgroundColor}
        leftComponent={leftButton}
        onCancel={leave}
        rightComponent={rightButton}
        isActiveRightComponent={isComplete && !isBlocked && !isLoading}
        onClose={() => void saveAndClose(onDone)}
      />
      <HeaderDivider />
      {onClear ? (
        <Touchable testID={clearTestID} onPress={onClear} style={styles.clear}>
          <MediumFont style={{ color: solutionTextColor }}>{t('group.clear')}</MediumFont>
        </Touchable>
      ) : null}
      {isLoading ? (
        <View style={styles.loading}>
          <SimpleLoader />
        </View>
      ) : (
        <BlockDoneContext value={blockDone}>{children}</BlockDoneContext>
      )}
    </View>
  );
});
