import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AppButton } from '../buttons/AppButton';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  block: { width: '100%', maxWidth: 375, alignSelf: 'center', gap: 20, padding: 16 },
  text: { textAlign: 'center', color: colors.texts.inputText },
}));

/** Stands in place of what could not be loaded, and offers to try again. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <MediumFont style={styles.text}>{t('progress.error-dialog-message')}</MediumFont>
      <AppButton title={t('progress.error-dialog-try-again')} onPress={onRetry} />
    </View>
  );
}
