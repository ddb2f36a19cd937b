import type { ErrorReports, ReportScope, ReportUser } from './errorReports.types';

export type { ReportLevel, ReportScope } from './errorReports.types';

const KEPT_REPORTS = 100;

interface KeptReport extends ReportScope {
  error: unknown;
}

/** What has been reported lately, newest last: for tests, and for whoever looks into a running page. */
export const keptReports: KeptReport[] = [];

/** Who the reports are about. */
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
