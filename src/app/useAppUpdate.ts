import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AppUpdateService } from './AppUpdateService';

/** Offers to install a newer version of the app, once per launch. */
export function useAppUpdate(): void {
  const { t } = useTranslation();

  useEffect(() => {
    void AppUpdateService.checkNewVersion({
      title: t('solutions.more.app-update-alert.title'),
      message: t('solutions.more.app-update-alert.description'),
      upgradeButtonLabel: t('solutions.more.app-update-alert.update-button'),
      cancelButtonLabel: t('solutions.more.app-update-alert.cancel-button'),
    });
    // Do not ask again when the language changes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
}
