import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Illustration } from '@/ui/icons/illustrations';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont, SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 8 },
  text: { textAlign: 'center' },
  subtitle: { textAlign: 'center', color: colors.texts.mediumGray },
}));

export function LinkedRecordNoResults() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View testID="linked-record-no-results" style={styles.block}>
      <Illustration sign="search" />
      <LargeFont style={styles.text}>{t('linked-record.no-results-title')}</LargeFont>
      <SmallFont style={styles.subtitle}>{t('linked-record.no-results-subtitle')}</SmallFont>
    </View>
  );
}
