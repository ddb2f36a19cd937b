import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { mapApps } from '@/platform/mapApps';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { useActionSheet } from '@/platform/useActionSheet';
import { filterMap } from '@/utils/lists';

const open = (url: string) =>
  openUrl(url).catch((error: unknown) => void ErrorReportingService.captureException(error));

/** Shows the way to a point in a map app, which the member chooses if there are several. */
export function useOpenDirections() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  return async (latitude: number, longitude: number) => {
    const apps = mapApps.map(({ name, getUrl }) => ({ name, url: getUrl(latitude, longitude) }));
    // No need to wait in a browser, which would block the new tab.
    if (apps.length === 1) return open(apps[0]!.url);
    const isThere = await Promise.all(apps.map(({ url }) => url.startsWith('https:') || canOpenUrl(url)));
    const installed = filterMap(apps, (app, index) => isThere[index] && app);
    showActionSheetWithOptions(
      {
        title: t('solutions.map-view.open-map-title'),
        message: t('solutions.map-view.open-map-description'),
        options: [...installed.map(({ name }) => name), t('common.cancel')],
        cancelButtonIndex: installed.length,
      },
      (index) => {
        const app = installed[index ?? installed.length];
        if (app) void open(app.url);
      },
    );
  };
}
