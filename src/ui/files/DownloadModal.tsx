/*
 * Shows the menu of one file, with rows for its details, its download and, where permitted, its
 * removal. The parent decides whether the menu is open and what a removal does. The download task
 * is looked up by the file's handle in the shared download manager, and the same handle cancels
 * it. The details open in a second modal, nested in this one.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import type { FileObject } from '@/utils/FileObject';
import { InfoCircle, RemoveIcon } from '../icons/icons';
import { ThinDivider } from '../lists/dividers';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { DownloadActionButton } from './DownloadActionButton';
import { FileAction } from './FileAction';
import { FileDetailsList } from './FileDetailsList';
import { getFileText } from './fileTexts';
import { startDownload } from './startDownload';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  file?: FileObject;
  /** Asks for confirmation, then removes the file. */
  deleteAlert?: () => void;
  /**
   * Not enough on its own: the row also stays hidden when useIsViewOnly returns true.
   */
  shouldDisplayDeleteButton?: boolean;
};

const useStyles = makeStyles(() => ({ actions: { paddingTop: 8, paddingBottom: 24 } }));

/** The menu of a stored file. */
export const DownloadModal = observer(function DownloadModal({
  isVisible,
  onClose,
  file,
  deleteAlert,
  shouldDisplayDeleteButton = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { downloadManager } = useStores();
  const isViewOnly = useIsViewOnly();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Separate from isVisible, so closing the details returns to the menu instead of closing both.
  const [isDetailsOpen, setIsDetailsOpen] = useState(false);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render, with or without a file.
  if (!file) return null;
  const { handle, file_type: fileType, metadata } = file;

  // The task is looked up during the render, so the row gets the current one each time. The
  // handlers start and cancel the download without waiting for the result.
  return (
    <ModalWrapper testId="dowload-modal" isVisible={isVisible} onClose={onClose} isDefaultPaddings={false}>
      <ModalHeader
        hasTopBar
        title={metadata.filename}
        titleTextTransform="none"
        leftComponent="none"
        onClose={onClose}
      />
      <ThinDivider />
      <View style={styles.actions}>
        <FileAction
          icon={<InfoCircle fill={adaptiveSolutionColor} />}
          title={getFileText(t, 'info', fileType)}
          onPress={() => setIsDetailsOpen(true)}
        />
        <DownloadActionButton
          task={downloadManager.find(handle)}
          onPress={() => void startDownload(file)}
          onCancel={() => void downloadManager.cancelById(handle)}
        />
        {shouldDisplayDeleteButton && !isViewOnly ? (
          <FileAction
            icon={<RemoveIcon size={20} fill={Colors.custom10} />}
            title={getFileText(t, 'remove', fileType)}
            onPress={() => deleteAlert?.()}
          />
        ) : null}
      </View>
      <FileDetailsList isVisible={isDetailsOpen} onClose={() => setIsDetailsOpen(false)} file={file} />
    </ModalWrapper>
  );
});
