/*
 * Turns failures into alerts with translated texts. handleAlert sorts them: a cancelled or expired
 * captcha and a network failure stay silent, other Axios errors get texts derived from the
 * response body, and the rest get the general sign-up alert.
 */
import { isAxiosError } from 'axios';
import { useTranslation } from '@/i18n/useTranslation';
import { HCaptchaStatus } from '@/model/people/HCaptchaStatus';
import { requestErrorTexts } from '../feedback/requestErrorTexts';
import { tell } from '../feedback/tell';

const NETWORK_FAILURE = 'ERR_NETWORK';

/** Error alerts for sign-up, sign-in and invitations. */
export function useShowAlert() {
  const { t } = useTranslation();

  const alert = (title: string, message: string) => tell(title, message, { cancelable: true });

  const showAlert = (isSignInRejected = false) =>
    isSignInRejected
      ? alert(t('auth.error-title'), t('auth.error-text'))
      : alert(t('sign-up.error.title'), t('sign-up.error.description'));

  const showRequestErrorAlert = (error: unknown) => {
    if (!isAxiosError(error)) return;
    const { title, message } = requestErrorTexts(error.response?.data);
    // Title and message fall back separately, so a response that yields only one of them still
    // gives a complete alert.
    alert(title || t('progress.error-dialog-title'), message || t('progress.error-dialog-message'));
  };

  const handleAlert = (error: unknown) => {
    if (error === HCaptchaStatus.Cancel || error === HCaptchaStatus.Expired) return;
    if (!isAxiosError(error)) showAlert();
    else if (error.code !== NETWORK_FAILURE) showRequestErrorAlert(error);
  };

  return { showAlert, showRequestErrorAlert, handleAlert };
}
