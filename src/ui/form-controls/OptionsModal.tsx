/*
 * Offers the sources a file can come from, in a sheet with a local and a cloud section. Choosing
 * the local entry opens the device's file picker, gives the first picked file to the caller
 * through onChange, and closes the sheet. The sheet keeps no state: the caller owns isVisible and
 * has to set it to false when onClose is called.
 */
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FileObject } from '@/utils/FileObject';
import { LoadingIndicator } from '../feedback/LoadingIndicator';
import { ArrowButton } from '../files/ArrowButton';
import { pickFiles } from '../files/pickFiles';
import { ServiceTitles } from '../files/ServiceTitles';
import { Divider, ThinDivider } from '../lists/dividers';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type Props = {
  isVisible: boolean;
  /**
   * Called when the sheet is dismissed, when its header is cancelled, and after the picker
   * returns, with or without a file. It therefore says nothing about whether a file was chosen.
   */
  onClose: () => void;
  /** Receives the uploaded file. */
  onChange: (file: FileObject) => void;
};

/**
 * The titles are shown without translation and also serve as React keys, so they must differ from
 * each other.
 */
const cloudServices = [
  ServiceTitles.Dropbox,
  ServiceTitles.GoogleDrive,
  ServiceTitles.Facebook,
  ServiceTitles.Instagram,
];

const useStyles = makeStyles(({ colors }) => ({
  content: { padding: 16 },
  section: { marginVertical: 4, textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

/** The sheet for choosing a file source. */
export function OptionsModal({ isVisible, onClose, onChange }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;

  const pickFile = async () => {
    const files = await pickFiles();
    // A missing or empty result skips onChange, so the caller's current file is kept. Further
    // files are ignored.
    if (files?.[0]) onChange(files[0]);
    onClose();
  };

  return (
    <ModalWrapper
      testId="upload-options-modal"
      isVisible={isVisible}
      onClose={onClose}
      isDefaultPaddings={false}
      height={460}
    >
      <LoadingIndicator>
        <ModalHeader
          title={t('field-types.files-and-images.local')}
          hasTopBar
          rightComponent="none"
          headerColor={colors.main.primary}
          onCancel={onClose}
        />
        <ThinDivider />
        <ScrollView contentContainerStyle={styles.content}>
          <SmallFont style={styles.section}>{t('field-types.files-and-images.local')}</SmallFont>
          <ArrowButton
            testID="files-open-modal"
            title={t('field-types.files-and-images.files')}
            onPress={() => void pickFile()}
          />
          <Divider />
          <SmallFont style={styles.section}>{t('field-types.files-and-images.cloud')}</SmallFont>
          {cloudServices.map((title) => (
            <ArrowButton key={title} title={title} />
          ))}
        </ScrollView>
      </LoadingIndicator>
    </ModalWrapper>
  );
}
