import { applicationOf, solutionOf } from '../access/requestedEntities.ts';
import { newSlug } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Application } from '../data/types.ts';
import { linksFromOthers, unlinkTable } from '../fields/unlinkTable.ts';
import { reloadMyWork } from '../my-work/changeWork.ts';
import { defaultReportOf } from '../reports/newReport.ts';
import { invalid } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { copyApplications } from './copyApplications.ts';
import { newApplication } from './newApplication.ts';
import {
  publishApplicationChange,
  publishDeletedApplication,
  publishNewApplication,
} from './publishApplication.ts';

const MAX_APPLICATIONS = 25;

export function addApplicationRoutes(router: Router) {
  const application = 'applications/:application/';

  router.get('applications/', (request) => {
    const applications = listed(request);
    return applications.sort((a, b) => a.order - b.order).map((item) => request.project(item));
  });

  router.post('applications/', (request) => {
    const { data, account, member } = request;
    const solution = solutionOf(request, request.values.solution);
    const created = data.applications.put(
      newApplication({
        account: account.id,
        solution: solution.id,
        name: request.text('name') || `Table ${data.applications.group(solution.id).length + 1}`,
        order: nextOrder(data, solution.id),
      }),
    );
    data.reports.put(defaultReportOf(created, member.id));
    publishNewApplication(request.actor, created);
    return created;
  });

  router.post('applications/sort/', (request) => {
    const { id, solution } = applicationOf(request, request.values.application);
    const others = request.data.applications
      .group(solution)
      .filter((item) => item.id !== id)
      .sort((a, b) => a.order - b.order);
    const position = others.findIndex((item) => item.id === request.values.next_sibling);
    const previous = position < 0 ? others.at(-1) : others[position - 1];
    // Between its new neighbours, so that the order of other applications does not change.
    const order = orderBetween(previous?.order, others[position]?.order);
    publishApplicationChange(request.actor, request.data.applications.update(id, { order }), { order });
    return [{ id, order }];
  });

  router.get(application, (request) => request.project(applicationOf(request)));

  router.patch(application, (request) => {
    const { id } = applicationOf(request);
    const changes = request.values as Partial<Application>;
    const changed = request.data.applications.update(id, changes);
    publishApplicationChange(request.actor, changed, changes);
    return changed;
  });

  router.delete(application, (request) => {
    const held = applicationOf(request);
    const { data } = request;
    unlinkTable(request.actor, held);
    for (const item of data.records.group(held.id)) data.records.remove(item.id);
    for (const item of data.reports.group(held.id)) data.reports.remove(item.id);
    data.applications.remove(held.id);
    publishDeletedApplication(request.actor, held);
    reloadMyWork(request.actor);
  });

  router.get(`${application}delete_is_safe/`, (request) => {
    const links = linksFromOthers(request.actor, applicationOf(request));
    const tables = new Set(links.map(({ table }) => table));
    return { linked_applications: [...tables].map(({ id, name }) => ({ id, name })) };
  });

  router.post(`${application}duplicate/`, (request) => {
    const source = applicationOf(request);
    const { data, actor } = request;
    const name = request.text('name') || `${source.name} Copy`;
    const order = nextOrder(data, source.solution);
    const withRecords = request.values.duplicate_records === true;
    const ids = new Map([[source.slug, newSlug()]]);
    const { copies, reports } = copyApplications(actor, [source], { withRecords, ids });
    const application = data.applications.update(copies[0]!.id, { name, order });
    publishNewApplication(actor, application);
    reloadMyWork(actor);
    return { application, reports };
  });

  router.post(`${application}move/`, (request) => {
    const held = applicationOf(request);
    const solution = solutionOf(request, request.values.solution);
    const { data, actor } = request;
    const order = nextOrder(data, solution.id);
    publishDeletedApplication(actor, held);
    const moved = data.applications.update(held.id, { solution: solution.id, order });
    for (const { id } of data.reports.group(held.id)) data.reports.update(id, { solution: solution.id });
    for (const { id } of data.folders.group(held.id)) data.folders.update(id, { solution: solution.id });
    publishNewApplication(actor, moved);
    reloadMyWork(actor);
    return { application: moved };
  });
}

function listed(request: PlatformRequest) {
  const { access, data, account, query } = request;
  const solution = query.get('solution');
  if (solution) return data.applications.group(solution);
  const all = data.applications.filter((item) => item.account === account.id);
  if (query.get('system') === 'true') return all.filter((item) => item.system);
  const isDeleted = ({ solution: id }: Application) => Boolean(data.solutions.get(id)?.delete_date);
  return all.filter((item) => !item.system && !isDeleted(item) && access.seesApplication(item));
}

/** The place of another table, after all others; refuses it in a full solution. */
function nextOrder({ applications }: PlatformData, solution: string) {
  const siblings = applications.group(solution);
  if (siblings.length >= MAX_APPLICATIONS) invalid('This Solution has reached its maximum number of Tables.');
  return Math.max(-1, ...siblings.map((item) => item.order)) + 1;
}

function orderBetween(previous?: number, next?: number): number {
  if (previous === undefined) return (next ?? 1) - 1;
  return next === undefined ? previous + 1 : (previous + next) / 2;
}
