import { StackActions, useNavigation } from '@react-navigation/native';
import { Text } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { keyboard } from '@/platform/keyboard';
import { withBusy } from '@/stores/withBusy';
import { useHCaptchaImperativeRef } from '@/ui/captcha/HCaptcha';
import { tell } from '@/ui/feedback/tell';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { CODE_WAS_SENT, RegistrationService } from '../services/RegistrationService';

/** Sends the sign-up code again, and tells so. Render the captcha that belongs to it. */
export function useResendCode(email: string) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const captcha = useHCaptchaImperativeRef();
  return {
    captcha,
    async resendCode() {
      const token = await captcha.current.getToken();
      const { status } = await RegistrationService.startSignUp(email.toLowerCase(), token);
      // The sign-up was finished in an attempt whose answer was lost, or elsewhere.
      if (status !== CODE_WAS_SENT) {
        const params = { registeredEmail: email };
        navigation.dispatch(StackActions.popTo(SignUpNavigationScreens.signUpHome, params));
        return;
      }
      tell(t('sign-up.check-code.resend-alert-title'), t('sign-up.check-code.resend-alert-description'), {
        cancelable: true,
      });
    },
  };
}

/** The button that sends the sign-up code again. */
export function Resend({ onPress }: { onPress: () => Promise<void> }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const tellFailure = useTellFailure();

  const resend = () => {
    keyboard.dismiss();
    void withBusy(() => onPress().catch(tellFailure));
  };

  return (
    <SmallFont style={styles.text}>
      {`${t('sign-up.check-code.resend-description')} `}
      <Text accessibilityRole="button" onPress={resend} style={styles.link}>
        {t('sign-up.check-code.resend-button-title')}
      </Text>
    </SmallFont>
  );
}

const useStyles = makeStyles(({ colors, accents }) => ({
  text: { marginTop: 28, textAlign: 'center', fontWeight: '400', color: colors.texts.mediumGray },
  link: { fontWeight: '700', color: accents.link },
}));
