import { Text } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Alert } from '@/platform/Alert';
import { keyboard } from '@/platform/keyboard';
import { withBusy } from '@/stores/withBusy';
import { HCaptcha, useHCaptchaImperativeRef } from '@/ui/captcha/HCaptcha';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { RegistrationService } from '../services/RegistrationService';

/** Sends the sign-up code again. */
export function Resend({ email }: { email: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const tellFailure = useTellFailure();
  const captcha = useHCaptchaImperativeRef();

  const resend = () =>
    withBusy(async () => {
      keyboard.dismiss();
      try {
        await RegistrationService.startSignUp(email.toLowerCase(), await captcha.current.getToken());
        Alert.alert(
          t('sign-up.check-code.resend-alert-title'),
          t('sign-up.check-code.resend-alert-description'),
          [{ text: t('common.ok') }],
          { cancelable: true },
        );
      } catch (error) {
        tellFailure(error);
      }
    });

  return (
    <>
      <SmallFont style={styles.text}>
        {`${t('sign-up.check-code.resend-description')} `}
        <Text accessibilityRole="button" onPress={resend} style={styles.link}>
          {t('sign-up.check-code.resend-button-title')}
        </Text>
      </SmallFont>
      <HCaptcha HCaptchaImperativeRef={captcha} />
    </>
  );
}

const useStyles = makeStyles(({ colors, accents }) => ({
  text: { marginTop: 28, textAlign: 'center', fontWeight: '400', color: colors.texts.mediumGray },
  link: { fontWeight: '700', color: accents.link },
}));
