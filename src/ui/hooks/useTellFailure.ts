import { isAxiosError } from 'axios';
import { wasTold } from '@/api/wasTold';
import { useTranslation } from '@/i18n/useTranslation';
import { tell } from '../feedback/tell';
import { useShowAlert } from './useShowAlert';

/** Shows an alert for a failed request, unless its client has shown one. */
export function useTellFailure() {
  const { t } = useTranslation();
  const { handleAlert } = useShowAlert();
  return (error: unknown) => {
    if (wasTold(error)) return undefined;
    if (!isAxiosError(error) || error.response) return handleAlert(error);
    return tell(t('common.no-network'), t('common.no-network-description'), { cancelable: true });
  };
}
