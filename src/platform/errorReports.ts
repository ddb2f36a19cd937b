import * as Sentry from '@sentry/react-native';
import type { ErrorReports } from './errorReports.types';
import { maskAddress } from './maskAddress';
import { settings } from './settings';

export type { ReportLevel, ReportScope } from './errorReports.types';

const APP_HANG_SECONDS = 10;

export const errorReports: ErrorReports = {
  init({ dsn, ...options }) {
    Sentry.init({
      ...options,
      dsn,
      enabled: dsn !== '',
      enableNative: dsn !== '',
      enableNativeCrashHandling: true,
      appHangTimeoutInterval: APP_HANG_SECONDS,
      beforeSend: handleBeforeSend,
    });
  },
  setUser(user, workspaceId) {
    Sentry.setUser(user && { ...user });
    Sentry.setTag('workspace.id', workspaceId);
  },
  captureException(error, { extras, tags, level }) {
    if (!settings.sentryDSN) console.error(error);
    Sentry.withScope((scope) => {
      scope.setExtras(extras);
      scope.setTags(tags);
      if (level) scope.setLevel(level);
      Sentry.captureException(error);
    });
  },
  wrap: (root) => Sentry.wrap(root),
};

/** Breadcrumbs of earlier requests may contain signed file URLs. On iOS the system adds breadcrumbs of its own. */
function handleBeforeSend(event: Sentry.ErrorEvent): Sentry.ErrorEvent {
  for (const breadcrumb of event.breadcrumbs ?? []) {
    const url: unknown = breadcrumb.data?.url;
    if (typeof url !== 'string') continue;
    const { 'http.query': _, ...data } = breadcrumb.data!;
    breadcrumb.data = { ...data, url: maskAddress(url.split('?')[0]!) };
  }
  return event;
}
