/*
 * Confirms that the reset link was sent and shows the address. The OK button and the back press
 * share one way out, chosen by isAuthorized: a signed-in member returns to the screen before,
 * anyone else goes to the sign-in screen.
 */
import { Text } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { AppButton } from '@/ui/buttons/AppButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { MessagePage } from '../forms/MessagePage';

/**
 * When the session has expired, the sign-in screen is open above the member's unsaved work. Goes back to it then, because
 * resetting the stack would lose that work.
 */
function goToSignIn(): void {
  // Without a root state the list is empty, so isOpen is false and the sign-in screen is opened
  // through openAboveStart.
  const routes = navigationRef.getRootState()?.routes ?? [];
  const isOpen = routes.some(({ name }) => name === GeneralScreen.auth);
  // With the root routes solutionStack and auth, isOpen is true and navigate is chosen, which
  // leaves the workspace route in place.
  (isOpen ? navigate : openAboveStart)(GeneralScreen.auth, {});
}

/** Shows to which address the reset link was sent. */
export function CheckEmail() {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useStackNavigation();
  const { email, isAuthorized } = useParams('checkEmail');
  // The value comes from the screen that sent the e-mail: ChangePassword passes true,
  // ForgotPassword false.
  const leave = () => (isAuthorized ? navigation.goBack() : goToSignIn());
  useBackPress(leave);

  return (
    <MessagePage
      sign="bell"
      title={t('user-password.reset.chek-email-title')}
      description={
        <>
          {`${t('user-password.reset.instruction')} `}
          <Text style={styles.email}>{email}</Text>
        </>
      }
    >
      <AppButton title={t('common.ok')} onPress={leave} />
      <SmallFont style={styles.note}>{t('user-password.reset.reset-helper')}</SmallFont>
    </MessagePage>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  email: { fontWeight: '600', color: colors.texts.title },
  note: { textAlign: 'center', fontWeight: '400', color: colors.texts.mediumGray },
}));
