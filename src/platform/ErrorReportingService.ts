import { isAxiosError } from 'axios';
import { appVersion } from './device';
import { errorReports, type ReportLevel } from './errorReports';
import { settings } from './settings';

/** The value of the tag "errorType" on a report. */
export const SentryErrorType = {
  request: 'request',
  unsupported_notification: 'unsupported_notification',
  data_validation: 'data_validation',
  skip_request: 'skip_request',
  protected_data_unavailable: 'protected_data_unavailable',
} as const;
export type SentryErrorType = (typeof SentryErrorType)[keyof typeof SentryErrorType];

interface ReportedUser {
  email: string;
  slug: string;
  firstName: string;
}

function init(): void {
  errorReports.init({
    dsn: settings.sentryDSN,
    environment: settings.SENTRY_ENVIRONMENT,
    release: `mobile-app@${appVersion}`,
    dist: '0',
    tracesSampleRate: 0.1,
  });
}

/** Sets the user of later reports; without one it is cleared. */
async function setUser(user?: ReportedUser | null, workspaceId?: string): Promise<void> {
  try {
    if (!user) {
      errorReports.setUser(null, undefined);
    } else if (workspaceId) {
      errorReports.setUser(
        { id: user.slug, email: user.email, username: user.firstName, WorkspaceId: workspaceId },
        workspaceId,
      );
    }
  } catch {
    // Error reporting must never throw into the error handling of its caller.
  }
}

/** Reports an error. Failed HTTP requests are skipped: the response interceptor has reported them already. */
async function captureException(
  error: unknown,
  extras: Record<string, unknown> = {},
  tags: Record<string, string> = {},
  level?: ReportLevel,
): Promise<void> {
  try {
    if (isAxiosError(error) && tags.errorType !== SentryErrorType.request) return;
    errorReports.captureException(error, { extras, tags, level });
  } catch {
    // Error reporting must never throw.
  }
}

export const ErrorReportingService = Object.freeze({ init, setUser, captureException });
