/*
 * Adds the routes for reports and for the folders they are listed with. A route first finds its
 * application or report with the shared helpers, then changes the stored data, and then publishes
 * what happened, so that receivers are told of a state that already holds. Settings that members
 * send pass through withKnownChoices before they are stored. Switching visibility needs two
 * pushes, since those who lose a report can no longer be reached by the ordinary one.
 */
import { applicationOf, reportOf } from '../access/requestedEntities.ts';
import { newId } from '../data/ids.ts';
import type { JsonObject, Report } from '../data/types.ts';
import { withKnownChoices } from '../fields/fieldInSettings.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { newReport } from './newReport.ts';
import { publishReport, publishReportChange } from './publishReport.ts';

export function addReportRoutes(router: Router) {
  router.get('reports/', (request) => {
    const { access, data, query } = request;
    const application = query.get('application');
    // One application if the query names it, or else those of the solution.
    const applications = application
      ? [applicationOf(request, application)]
      : data.applications.group(query.get('solution') ?? '');
    const reports = applications.flatMap((item) => data.reports.group(item.id));
    // The filter returns a new list, so sorting does not disturb the stored order.
    return reports.filter((report) => access.seesReport(report)).sort((a, b) => a.order - b.order);
  });

  router.post('reports/', (request) => {
    const { data, account, member } = request;
    const application = applicationOf(request, request.values.application);
    // The id is taken out because newReport gives its own; the other key is an instruction, not a
    // property to store.
    const {
      id: _,
      create_private_report_if_empty: __,
      ...sent
    } = withKnownChoices(data, request.values, application);
    // An explicit is_private: false wins over a private_member that was sent with it. Whoever may
    // not add to the application gets a private view in any case.
    const isPrivate = Boolean(sent.is_private ?? sent.private_member) || !request.access.addsTo(application);
    // The new report goes last: after the orders 0 and 4 it gets 5. The -1 makes the first report
    // of a table start at 0.
    const siblings = data.reports.group(application.id);
    // What was sent is spread first, so that the account, owner, order and privacy set here cannot
    // be overridden by the request.
    const report = newReport({
      ...sent,
      account: account.id,
      solution: application.solution,
      application: application.id,
      label: request.text('label') || 'Grid View Report',
      owner: member.id,
      order: Math.max(-1, ...siblings.map((item) => item.order)) + 1,
      is_private: isPrivate,
      private_member: isPrivate ? member.id : null,
    });
    data.reports.put(report);
    publishReport(request, report, 'entity_created', { entity: report });
    return report;
  });

  router.post('reports/order/', (request) => {
    const entries = Array.isArray(request.values.order) ? request.values.order : [];
    return entries.map((entry: unknown, index) => {
      // An entry is an id or an object. The list ['b', 'a'] gives b the order 0 and a the order 1;
      // an object may bring its own order and otherwise gets its index.
      const { id = entry, order = index } = (typeof entry === 'object' ? entry : {}) as {
        id?: string;
        order?: number;
      };
      const report = reportOf(request, String(id));
      request.data.reports.update(report.id, { order });
      return { id: report.id, order };
    });
  });

  router.post('reports/set_default/', (request) => {
    const report = reportOf(request, request.text('id'));
    // Goes through all reports of the table, so that setting one also clears the flag of the one
    // before.
    for (const other of request.data.reports.group(report.application)) {
      request.data.reports.update(other.id, { is_default: other.id === report.id });
    }
  });

  router.get('reports/:report/', (request) => reportOf(request));

  router.patch('reports/:report/', (request) => {
    const report = reportOf(request);
    // The id is dropped, so a request cannot change it; the state is taken apart because it is
    // merged and not replaced.
    const { id: _, state, ...changes } = request.values;
    const application = request.data.applications.get(report.application);
    const known = withKnownChoices(request.data, state as JsonObject | undefined, application);
    // Merges by window: a sent rowSizeWindow replaces the stored one whole and leaves the rest.
    // Without a state the key is missing, as an undefined one would be part of the update.
    const next = { ...changes, ...(known ? { state: { ...report.state, ...known } } : {}) };
    const changed = request.data.reports.update(report.id, next);
    publishReportChange(request, changed, next);
    // Spares the answer for an app that already has the new state.
    return request.query.get('return_data') === 'false' ? undefined : changed;
  });

  router.post('reports/:report/visibility/', (request) => {
    const report = reportOf(request);
    const isPublic = request.values.public === true;
    // Privacy belongs to whoever asks for it, who need not be the owner.
    const changes = { is_private: !isPublic, private_member: isPublic ? null : request.member.id };
    const changed = request.data.reports.update(report.id, changes);
    // Judged by the changed report: once it is private, this reaches only those who still see it,
    // and tellOthers informs the rest.
    publishReportChange(request, changed, changes);
    tellOthers(request, changed, isPublic);
    return changed;
  });

  router.delete('reports/:report/', (request) => {
    const report = reportOf(request);
    // Widgets go first, while the report that groups them still exists, so that none is left
    // without one.
    for (const widget of request.data.widgets.group(report.id)) request.data.widgets.remove(widget.id);
    request.data.reports.remove(report.id);
    // The report is no longer stored, but the object found above still tells the channels and who
    // could see it.
    publishReport(request, report, 'entity_deleted', { id: report.id });
  });

  router.get('folders/', (request) => {
    const application = applicationOf(request, request.query.get('application'));
    return request.data.folders.group(application.id).sort((a, b) => a.order - b.order);
  });

  router.post('folders/', (request) => {
    const application = applicationOf(request, request.values.application);
    // The count serves as the next order: with three folders numbered 0 to 2, the new one gets 3.
    const order = request.data.folders.group(application.id).length;
    const { id, solution } = application;
    const label = request.text('label') || 'New Folder';
    return request.data.folders.put({
      id: newId(),
      label,
      solution,
      application: id,
      order,
      owner: request.member.id,
    });
  });
}

/** For other members a report is created when it becomes public and deleted when it becomes private. */
function tellOthers({ live, member }: PlatformRequest, report: Report, isPublic: boolean) {
  // Does not ask seesReport: members who just lost the report would fail that check and keep it on
  // their screens. Only the member who made the switch is left out.
  live.publish({
    account: report.account,
    channels: [`solution-${report.solution}-report`],
    action: isPublic ? 'entity_created' : 'entity_deleted',
    data: { type: 'report', ...(isPublic ? { entity: report } : { id: report.id }) },
    isVisibleTo: (access) => access.member?.id !== member.id,
  });
}
