import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { textAlign: 'center', color: colors.calendar.typography.color.onSurface },
}));

export function EmptyEventList() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View testID="empty-event-list" style={styles.body}>
      <MediumFont style={styles.text}>{t('calendar.library.empty')}</MediumFont>
    </View>
  );
}
