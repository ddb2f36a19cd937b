import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AppUpdateService } from './AppUpdateService';

/** Offers a newer version of the app, once a launch. */
export function useAppUpdate(): void {
  const { t } = useTranslation();

  useEffect(() => {
    void AppUpdateService.checkNewVersion({
      title: t('solutions.more.app-update-alert.title'),
      message: t('solutions.more.app-update-alert.description'),
      upgradeButtonLabel: t('solutions.more.app-update-alert.update-button'),
      cancelButtonLabel: t('solutions.more.app-update-alert.cancel-button'),
    });
    // A change of language must not ask again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
}
