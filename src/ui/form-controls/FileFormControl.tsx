/*
 * Keeps a single file as a form value and shows its name, type and size, with buttons to add and
 * remove it in edit mode. How a file is chosen depends on the platform: Android goes through the
 * OptionsModal sheet, other platforms go straight to the file picker. Both ways end in the same
 * field.onChange, so a new file takes the place of the old one. Removing sets the value to null,
 * which also hides the file's row.
 */
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isAndroid } from '@/platform/device';
import type { FileObject } from '@/utils/FileObject';
import { formatBytes } from '@/utils/formatBytes';
import { Touchable } from '../buttons/Touchable';
import { pickFiles } from '../files/pickFiles';
import { AddIcon, CloseIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmall, MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import type { FormControlProps } from './FormControlItem';
import { LabelContainer } from './formControlParts';
import { OptionsModal } from './OptionsModal';

const useStyles = makeStyles(({ colors }) => ({
  block: { width: '100%', marginBottom: 20 },
  header: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  add: { marginLeft: 24 },
  file: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  fileTexts: { flex: 1, minWidth: 0 },
  name: { color: colors.texts.inputText },
  details: { flexDirection: 'row', marginTop: 4 },
  type: { flexShrink: 1, textTransform: 'uppercase', color: colors.texts.mediumGray },
  size: { color: colors.texts.mediumGray },
  remove: { marginLeft: 12 },
  help: { marginTop: 4, color: withAlpha(colors.texts.labelGray, 0.92) },
}));

/** One stored file. */
export function FileFormControl({ item }: FormControlProps) {
  const { name, label = '', defaultValue = null, isEditInformation } = item;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { field } = useController({ name, defaultValue });
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const file = field.value as FileObject | null;
  // Without a file there is nothing to display, so the label is left out too. In edit mode the
  // control still renders, since the add button is needed to choose the first file.
  if (!isEditInformation && !file) return null;

  // Picks a file and stores it, or on Android only opens the sheet, which then does the picking
  // and reports back through its onChange.
  const addFile = async () => {
    if (isAndroid) {
      setIsSheetOpen(true);
      return;
    }
    const files = await pickFiles();
    // The picker's result may be missing or empty, and then the current file stays. If it holds
    // three files, only the first is stored, as the form value is one object and not a list.
    if (files?.[0]) field.onChange(files[0]);
  };

  // The sheet is mounted on each platform in edit mode, but isSheetOpen becomes true only in the
  // Android branch of addFile.
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <LabelContainer fieldName={label} editField={isEditInformation} />
        {isEditInformation ? (
          <Touchable
            testID="file-add-modal-button"
            accessibilityLabel={`${t('common.add')}: ${label}`}
            hitSlop={20}
            onPress={() => void addFile()}
            style={styles.add}
          >
            <AddIcon size={14} fill={colors.main.primary} />
          </Touchable>
        ) : null}
      </View>
      {file ? (
        <DisplayFile
          file={file}
          isEditInformation={isEditInformation}
          onDeleteFile={() => field.onChange(null)}
        />
      ) : null}
      {isEditInformation ? (
        <>
          <ExtraSmall style={styles.help}>{t('personal-information.tabs.about-me.helper-type')}</ExtraSmall>
          <ExtraSmall style={styles.help}>{t('personal-information.tabs.about-me.helper-size')}</ExtraSmall>
          <OptionsModal
            isVisible={isSheetOpen}
            onClose={() => setIsSheetOpen(false)}
            onChange={field.onChange}
          />
        </>
      ) : null}
    </View>
  );
}

/**
 * The row holds no form state: it gets the file from the parent and reports a removal through
 * onDeleteFile, which the parent turns into null.
 */
type DisplayFileProps = { file: FileObject; isEditInformation: boolean; onDeleteFile: () => void };

function DisplayFile({ file: { metadata }, isEditInformation, onDeleteFile }: DisplayFileProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // The text column may shrink to zero width (minWidth 0), so that a long file name is cut to one
  // line instead of pushing the remove button out of the row. The type can shrink as well, while
  // the size keeps its width.
  return (
    <View testID="display-file-container" style={styles.file}>
      <View style={styles.fileTexts}>
        <MediumFont numberOfLines={1} style={styles.name}>
          {metadata.filename}
        </MediumFont>
        <View style={styles.details}>
          <ExtraSmall numberOfLines={1} style={styles.type}>
            {metadata.mimetype}
          </ExtraSmall>
          <ExtraSmall style={styles.size}>{` · ${formatBytes(metadata.size)}`}</ExtraSmall>
        </View>
      </View>
      {isEditInformation ? (
        <Touchable
          testID="clear-tag-button"
          accessibilityLabel={t('accessibility.remove-item', { name: metadata.filename })}
          hitSlop={20}
          onPress={onDeleteFile}
          style={styles.remove}
        >
          <CloseIcon size={12} fill={colors.buttons.close} />
        </Touchable>
      ) : null}
    </View>
  );
}
