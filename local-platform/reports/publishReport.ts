/*
 * Pushes news of a report to the channels of its solution and its application, but only to those
 * whose access lets them see it.
 */
import type { JsonObject, Report } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

type Live = Pick<Actor, 'live'>;

export function publishReport({ live }: Live, report: Report, action: string, data: JsonObject) {
  live.publish({
    account: report.account,
    channels: [`solution-${report.solution}-report`, `application-${report.application}-report`],
    action,
    data: { type: 'report', ...data },
    isVisibleTo: (access) => access.seesReport(report),
  });
}

export function publishReportChange(live: Live, report: Report, changes: Partial<Report>) {
  const { id, solution, application } = report;
  // The ids let a receiver place the change; beside them only the changed properties are sent.
  publishReport(live, report, 'entity_changed', { update: { id, solution, application, ...changes } });
}
