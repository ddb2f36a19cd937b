/*
 * Shows one file of a list on the full screen, with a header and, if wanted, a menu and a strip
 * for choosing another file. The list and the index are local state. Swipes and the strip change
 * the index, while a removal changes the list too and hands the new one to the caller. A removal
 * passes from the menu to an alert, and only the answer yes carries it out.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { Alert } from '@/platform/Alert';
import { isAndroid } from '@/platform/device';
import { statusBar } from '@/platform/statusBar';
import type { FileObject } from '@/utils/FileObject';
import { Touchable } from '../../buttons/Touchable';
import { useComponentSize } from '../../hooks/useComponentSize';
import { useRoomForBars } from '../../hooks/useRoomForBars';
import { MoreVerticalIcon } from '../../icons/icons';
import { makeStyles } from '../../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../../theme/useAdaptiveSolutionColor';
import { DownloadModal } from '../DownloadModal';
import { getFileText } from '../fileTexts';
import { PreviewController } from './PreviewController';
import { PreviewHeader } from './PreviewHeader';
import { PreviewStrip } from './PreviewStrip';

export type FilePreviewProps = {
  files: FileObject[];
  /** The index of the file to show first. */
  fileIndex: number;
  /** Receives the list without the removed file; without it, files cannot be removed. */
  onChange?: (files: FileObject[]) => void;
  shouldDisplayHeaderRight?: boolean;
  shouldDisplayBottomContainer?: boolean;
};

const useStyles = makeStyles(() => ({
  screen: { flex: 1, backgroundColor: Colors.imagePreviewBackground },
  menuIcon: { transform: [{ rotate: '90deg' }] },
}));

/** A full-screen viewer that swipes through files, one at a time. */
export const FilePreview = observer(function FilePreview({
  files: initialFiles,
  fileIndex,
  onChange,
  shouldDisplayHeaderRight = true,
  shouldDisplayBottomContainer = true,
  onClose,
}: FilePreviewProps & { onClose: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const roomForBars = useRoomForBars();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [{ width }, onLayout] = useComponentSize();
  // The props give only the first value of the list and of the index; later changes to them do not
  // reach an open viewer.
  const [files, setFiles] = useState(initialFiles);
  const [index, setIndex] = useState(fileIndex);
  const [isMenuOpen, setIsMenuOpen] = useState(false);

  // The cleanup gives the status bar the solution colour when the viewer unmounts, and also before
  // the effect runs again for a new colour.
  useEffect(() => {
    if (!isAndroid) return;
    statusBar.setBackgroundColor(Colors.imagePreviewBackground);
    return () => statusBar.setBackgroundColor(adaptiveSolutionColor);
  }, [adaptiveSolutionColor]);

  // An empty list or an index outside it shows nothing. The handlers below can therefore rely on a
  // file.
  const file = files[index];
  if (!file) return null;

  const removeFile = () => {
    // The same file can be in a list more than once: remove every occurrence.
    const remaining = files.filter(({ handle }) => handle !== file.handle);
    setIsMenuOpen(false);
    // Comes before the check for an empty list, so the caller also hears of the removal of the
    // last file.
    onChange?.(remaining);
    if (remaining.length === 0) {
      onClose();
      return;
    }
    // Keeps the index within the shorter list: removing the last of three files at index 2 gives
    // min(2, 1) = 1. Removing the first keeps index 0, where the next file now stands.
    setIndex(Math.min(index, remaining.length - 1));
    setFiles(remaining);
  };
  // The menu stays open behind the question; it closes only once the removal is confirmed.
  const confirmRemoval = () => {
    const { file_type: type } = file;
    Alert.alert(getFileText(t, 'remove', type), getFileText(t, 'delete', type), [
      { text: t('common.no'), style: 'cancel' },
      { text: t('common.yes'), onPress: removeFile },
    ]);
  };

  // Swiping wraps around at both ends: with three files, left from index 0 gives (0 + 3 - 1) % 3 =
  // 2, and right from 2 gives 0. Adding the length avoids a negative remainder. The key mounts a
  // new controller for another handle, so no state of the previous file carries over.
  return (
    <View onLayout={onLayout} style={[styles.screen, roomForBars]}>
      <PreviewHeader title={file.metadata.filename} onCancel={onClose}>
        {shouldDisplayHeaderRight ? (
          <Touchable
            testID="info-modal-open"
            accessibilityLabel={t('field-types.files-and-images.file-menu')}
            hitSlop={20}
            onPress={() => setIsMenuOpen(true)}
            style={styles.menuIcon}
          >
            <MoreVerticalIcon fill={Colors.custom1} />
          </Touchable>
        ) : null}
      </PreviewHeader>
      <PreviewController
        key={file.handle}
        data={file}
        onScrollLeft={() => setIndex((index + files.length - 1) % files.length)}
        onScrollRight={() => setIndex((index + 1) % files.length)}
      />
      {shouldDisplayBottomContainer ? (
        <PreviewStrip files={files} index={index} width={Number(width)} onSelect={setIndex} />
      ) : null}
      <DownloadModal
        isVisible={isMenuOpen}
        onClose={() => setIsMenuOpen(false)}
        file={file}
        shouldDisplayDeleteButton={onChange !== undefined}
        deleteAlert={confirmRemoval}
      />
    </View>
  );
});
