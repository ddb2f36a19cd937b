import { isAxiosError } from 'axios';
import { useTranslation } from '@/i18n/useTranslation';
import { Alert } from '@/platform/Alert';
import { useShowAlert } from '@/ui/hooks/useShowAlert';

/** Tells why a request of these screens came to nothing; their clients show no alerts of their own. */
export function useTellFailure() {
  const { t } = useTranslation();
  const { handleAlert } = useShowAlert();
  return (error: unknown) => {
    if (!isAxiosError(error) || error.response) return handleAlert(error);
    const buttons = [{ text: t('common.ok') }];
    return Alert.alert(t('common.no-network'), t('common.no-network-description'), buttons, {
      cancelable: true,
    });
  };
}
