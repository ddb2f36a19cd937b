/*
 * Lists the name, dates, type and size of a file in a modal of its own. The name, type and size
 * come from the file's metadata, while the two dates come from the file itself and are formatted
 * for the selected locale. The parent holds the open state.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import type { FileObject } from '@/utils/FileObject';
import { formatBytes } from '@/utils/formatBytes';
import { ThinDivider } from '../lists/dividers';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '../theme/typography';
import { getFileText } from './fileTexts';

const useStyles = makeStyles(({ colors }) => ({
  list: { paddingHorizontal: 16, paddingVertical: 8 },
  item: { minHeight: 44, marginTop: 8, marginBottom: 18 },
  title: { letterSpacing: 0.2, textTransform: 'uppercase', color: colors.texts.regentGray },
  info: { marginTop: 4, color: colors.texts.regular },
}));

type Props = { isVisible: boolean; onClose: () => void; file: FileObject };

/** The details of a stored file: name, size and so on. */
export const FileDetailsList = observer(function FileDetailsList({ isVisible, onClose, file }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Read during the render, so that this observer can follow a change of the locale and format the
  // dates anew.
  const locale = useStores().userPreferencesStore.selectedLocale;
  const { filename, mimetype, size } = file.metadata;
  // The common start of the translation keys below: with ".file-size" it gives
  // "field-types.files-and-images.file-size".
  const texts = 'field-types.files-and-images';
  // A missing or empty moment gives an empty text, so its row keeps the title above a blank value.
  // The conversion comes before the formatting because a moment late in the UTC day can already
  // fall on the next day in a zone ahead of UTC.
  const dayOf = (moment: string | undefined) =>
    moment ? getDateFormat(utcStringIntoZonedDate(moment), 'PP', locale) : '';
  return (
    <ModalWrapper testId="file-info-modal" isVisible={isVisible} onClose={onClose} isDefaultPaddings={false}>
      <ModalHeader
        hasTopBar
        title={getFileText(t, 'info', file.file_type)}
        leftComponent="none"
        onClose={onClose}
      />
      <ThinDivider />
      <ScrollView contentContainerStyle={styles.list}>
        <DescriptionItem title={t(`${texts}.file-name`)} info={filename} />
        <DescriptionItem title={t(`${texts}.file-created`)} info={dayOf(file.created_on)} />
        <DescriptionItem title={t(`${texts}.last-modified`)} info={dayOf(file.updated_on)} />
        <DescriptionItem title={t(`${texts}.file-type`)} info={mimetype} />
        <DescriptionItem title={t(`${texts}.file-size`)} info={formatBytes(size)} />
      </ScrollView>
    </ModalWrapper>
  );
});

/**
 * A title above its value. The minimum height keeps a row with a blank value from collapsing.
 */
function DescriptionItem({ title, info }: { title: string; info: string }) {
  const styles = useStyles();
  return (
    <View style={styles.item}>
      <ExtraSmallFont style={styles.title}>{title}</ExtraSmallFont>
      <MediumFont style={styles.info}>{info}</MediumFont>
    </View>
  );
}
