import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { signOut } from '@/navigation/signOut';
import { useParams } from '@/navigation/useParams';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { LoginButton } from '../forms/LoginButton';
import { Logo } from '../forms/Logo';
import { SlowNotice } from '../forms/SlowNotice';
import { useStatusBar } from '../forms/useStatusBar';
import { useLinkFlow } from './useLinkFlow';

/**
 * The first screen: shows the logo until it is clear which screen to open. If that cannot be found out, it offers to
 * try again, or to sign in anew.
 */
export function Root({ onSession }: { onSession: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  useStatusBar();
  const { colors } = useTheme().currentTheme;
  const { link } = useParams('Root');
  const { hasFailed, retry } = useLinkFlow(link, onSession);
  return (
    <View style={styles.page}>
      <Logo />
      {hasFailed ? (
        <View style={styles.failure}>
          <LoadFailure onRetry={retry} />
          <LoginButton buttonTitle={t('auth.button-title')} onPress={() => void signOut()} />
        </View>
      ) : (
        <SlowNotice color={colors.texts.inputText} onRetry={retry} />
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  failure: { width: '100%', maxWidth: 375, marginTop: 24 },
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
}));
