import { useEffect } from 'react';
import { i18n } from '@/i18n/i18n';
import { AppUpdateService } from './AppUpdateService';

/** Offers to install a newer version of the app, once per launch. */
export function useAppUpdate(): void {
  useEffect(() => {
    void i18n.ready.then(() =>
      AppUpdateService.checkNewVersion({
        title: i18n.t('solutions.more.app-update-alert.title'),
        message: i18n.t('solutions.more.app-update-alert.description'),
        upgradeButtonLabel: i18n.t('solutions.more.app-update-alert.update-button'),
        cancelButtonLabel: i18n.t('solutions.more.app-update-alert.cancel-button'),
      }),
    );
  }, []);
}
