import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  placeholder: { fontWeight: '400', lineHeight: 24, color: colors.texts.labelGray, opacity: 0.75 },
}));

/** The greyed-out placeholder of an empty value. */
export function RecordPlaceholder({ placeholder }: { placeholder?: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return <MediumFont style={styles.placeholder}>{placeholder ?? t('record.placeholders.none')}</MediumFont>;
}
