import type { ErrorReports, ReportScope, ReportUser } from './errorReports.types';

export type { ReportLevel, ReportScope } from './errorReports.types';

const KEPT_REPORTS = 100;

interface KeptReport extends ReportScope {
  error: unknown;
}

/** The latest reports, newest last: for tests, and for debugging in the browser's console. */
export const keptReports: KeptReport[] = [];

/** The user of the reports. */
export const reportedUser: { user: ReportUser | null; workspaceId?: string } = { user: null };

export const errorReports: ErrorReports = {
  init() {},
  setUser(user, workspaceId) {
    reportedUser.user = user;
    reportedUser.workspaceId = workspaceId;
  },
  captureException(error, scope) {
    keptReports.push({ error, ...scope });
    if (keptReports.length > KEPT_REPORTS) keptReports.shift();
  },
  wrap: (root) => root,
};
