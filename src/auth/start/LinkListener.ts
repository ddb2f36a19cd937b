import { useEffect } from 'react';
import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink, isSharedLink } from '@/api/isInAppLink';
import { navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { onUrl, openInBrowser } from '@/platform/openUrl';
import { useLeaveSheets } from '@/ui/hooks/useLeaveSheets';
import { useLatest } from '@/utils/useLatest';

/**
 * Handles deep links that arrive while the app is running, on any screen: opens a new start screen, which
 * follows the link exactly as on launch. If the member keeps a form or a sheet with unsaved changes open instead, the
 * link is dropped.
 */
export function LinkListener(): null {
  const leaveSheets = useLatest(useLeaveSheets());
  useEffect(() => {
    const follow = ({ url }: { url: string }) => leaveSheets.current(() => startAgain(url));
    eventEmitter.on(EventName.OpenDeepLink, follow);
    const endUrls = onUrl((url) => {
      if (isInAppLink(url)) follow({ url });
      else if (isSharedLink(url)) openInBrowser(url).catch(ErrorReportingService.captureException);
    });
    return () => {
      eventEmitter.off(EventName.OpenDeepLink, follow);
      endUrls();
    };
  }, [leaveSheets]);
  return null;
}

function startAgain(link: string): void {
  navigationRef.resetRoot({ index: 0, routes: [{ name: GeneralScreen.root, params: { link } }] });
}
