import { Pressable, View } from 'react-native';
import { ignoreInitialLink } from '@/auth/start/findLaunchLink';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { ErrorFallbackProps } from '@/platform/errorReports.types';
import { restartApp } from '@/platform/restartApp';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont, MediumFont } from '@/ui/theme/typography';
import { CrashPicture } from './pictures';

async function reopen() {
  await ignoreInitialLink().catch(ErrorReportingService.captureException);
  await restartApp();
}

/** Replaces the whole app after a rendering error; offers only a restart. */
export function ErrorPage(_props: ErrorFallbackProps) {
  const { t } = useTranslation();
  const styles = useStyles();

  return (
    <View style={styles.page}>
      <CrashPicture />
      <LargeFont style={styles.message}>{t('common.crash-message')}</LargeFont>
      <Pressable
        testID="error-button-reset"
        accessibilityRole="button"
        onPress={() => void reopen()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <MediumFont style={styles.buttonText}>{t('common.reopen')}</MediumFont>
      </Pressable>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.main.primary,
  },
  message: { marginTop: 24, marginBottom: 24, textAlign: 'center', color: colors.main.light },
  button: {
    minHeight: 48,
    minWidth: 160,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.main.light,
  },
  pressed: { opacity: 0.8 },
  buttonText: { fontWeight: '600', color: colors.main.primary },
}));
