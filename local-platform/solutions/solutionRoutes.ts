/*
 * Registers the routes that list, create, change, duplicate and delete solutions, and those that
 * record which objects a member opened. Handlers store the change first, then publish it, then
 * answer with `presentSolution`, which adds the requester's last visit and the current member
 * count. Permissions take a separate path through `changePermissions`, because they are validated
 * and alter what members may see.
 */
import { levels } from '../access/Access.ts';
import { changeAccess } from '../access/changeAccess.ts';
import { solutionOf } from '../access/requestedEntities.ts';
import { newApplication } from '../applications/newApplication.ts';
import { dateTime, stampTime } from '../data/times.ts';
import type { Permissions, Solution } from '../data/types.ts';
import { reloadMyWork } from '../my-work/changeWork.ts';
import { isSame } from '../records/values.ts';
import { defaultReportOf } from '../reports/newReport.ts';
import type { Actor } from '../server/Actor.ts';
import { invalid } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { copySolution } from './copySolution.ts';
import { emptySolution } from './emptySolution.ts';
import { countMembers, publishNewSolution, publishSolutionChange } from './publishSolution.ts';

export function addSolutionRoutes(router: Router) {
  router.get('solutions/', (request) => {
    const { access, data, account } = request;
    // Deleting only sets `delete_date`, so deleted solutions are still in the group and have to be
    // left out here.
    const held = data.solutions.group(account.id).filter((item) => !item.delete_date);
    const visible = held.filter((item) => access.seesSolution(item));
    return visible.map((item) => request.project(presentSolution(request, item)));
  });

  router.post('solutions/', (request) => {
    const { data, account, member } = request;
    // The `||` defaults also replace an empty text, so a solution cannot be created here with a
    // blank name.
    const solution = data.solutions.put({
      ...emptySolution(request.actor),
      name: request.text('name') || 'New Solution',
      logo_color: request.text('logo_color') || '#3A86FF',
      logo_icon: request.text('logo_icon') || 'fan',
    });
    // A new solution starts with one table and a default report for it. Both are stored before the
    // solution is published, so whoever reacts to the message finds them.
    const application = newApplication({ account: account.id, solution: solution.id, name: 'Table 1' });
    data.applications.put(application);
    data.reports.put(defaultReportOf(application, member.id));
    publishNewSolution(request.actor, solution);
    return { ...presentSolution(request, solution), applications: [application] };
  });

  router.get('solutions/:solution/', (request) =>
    request.project(presentSolution(request, solutionOf(request))),
  );
  router.put('solutions/:solution/', changeSolution);
  router.patch('solutions/:solution/', changeSolution);

  router.post('solutions/:solution/duplicate/', (request) => {
    const source = solutionOf(request);
    // Only a literal `true` copies records or comments; a missing value or the text "true" does
    // not.
    const { solution, applications } = copySolution(request.actor, source, {
      name: request.text('name') || `${source.name} Copy`,
      withRecords: request.values.duplicate_records === true,
      withComments: request.values.duplicate_comments === true,
    });
    publishNewSolution(request.actor, solution);
    reloadMyWork(request.actor);
    return { solution: presentSolution(request, solution), applications };
  });

  router.post('solutions/:solution/mark_as_deleted/', (request) => {
    const { id } = solutionOf(request);
    // The same object is stored and published, so subscribers get exactly the deletion stamp that
    // was saved.
    const changes = { delete_date: dateTime(), deleted_by: request.member.id };
    const solution = request.data.solutions.update(id, changes);
    publishSolutionChange(request.actor, solution, changes);
    reloadMyWork(request.actor);
    return presentSolution(request, solution);
  });

  router.put('solutions/:solution/permissions/', (request) => {
    const solution = solutionOf(request);
    changePermissions(request.actor, solution, request.values);
  });

  router.get('recently-accessed/', (request) => {
    const visits = request.data.visits.group(request.member.id);
    const wanted = visits.filter(
      (visit) => visit.object_type === (request.query.get('object_type') ?? 'solution'),
    );
    // `filter` has already made a new array, so sorting in place does not reorder the stored
    // group. The times are compared as text, latest first.
    const latest = wanted.sort((a, b) => b.datetime.localeCompare(a.datetime));
    return latest.slice(0, Number(request.query.get('limit') ?? 6));
  });

  router.post('recently-accessed/mark_as_viewed/', (request) => {
    const { object_id, object_type, solution_id } = request.values as { [key: string]: string };
    const member = request.member.id;
    // The id holds no time, so opening the same object again yields the same id, and the visit is
    // renewed instead of listed twice. `presentSolution` builds this id as well, with the type
    // `solution`; change both together.
    const id = `${member}-${object_type}-${object_id}`;
    request.data.visits.put({
      id,
      member,
      object_id: object_id ?? '',
      object_type: object_type ?? '',
      solution_id: solution_id ?? '',
      datetime: stampTime(),
    });
  });
}

/**
 * Serves PUT and PATCH alike: values that were not sent keep their stored state.
 */
function changeSolution(request: PlatformRequest) {
  const solution = solutionOf(request);
  // Permissions are taken out of the other values so that they cannot be stored without the checks
  // in `changePermissions`.
  const { permissions, ...changes } = request.values as Partial<Solution>;
  // Runs before the other values are stored, so that rejected permissions leave the whole solution
  // as it was. When both are sent, subscribers get two messages, the permissions first.
  if (permissions) changePermissions(request.actor, solution, permissions);
  const stamp = { updated: stampTime(), updated_by: request.member.id };
  const changed = request.data.solutions.update(solution.id, { ...changes, ...stamp });
  publishSolutionChange(request.actor, changed, { ...changes, ...stamp });
  return presentSolution(request, changed);
}

/** Access is calculated for all members at once, so malformed permissions would lock everybody out. */
function changePermissions(actor: Actor, solution: Solution, sent: Partial<Permissions>) {
  // Parts that were not sent keep their present value: sending only `level` leaves members, teams
  // and owners alone.
  const { level, members, teams, owners } = { ...solution.permissions, ...sent };
  // `Object.hasOwn` admits only the levels themselves; a plain `in` would also accept inherited
  // names such as `toString`.
  const isEntry = (entry: Permissions['members'][number] | null) =>
    typeof entry?.entity === 'string' && Object.hasOwn(levels, entry.access);
  // Owners that are not a list become `[null]`, which fails the text check instead of throwing on
  // the spread.
  const isValid =
    [members, teams].every((list) => Array.isArray(list) && list.every(isEntry)) &&
    [level, ...(Array.isArray(owners) ? owners : [null])].every((text) => typeof text === 'string');
  if (!isValid) invalid({ permissions: ['They are not valid.'] });
  const permissions = { level, members, teams, owners };
  // Resending the same permissions neither recalculates access nor publishes anything.
  if (isSame(permissions, solution.permissions)) return;
  // The update is passed as a callback so that `changeAccess` decides when it runs. The count
  // after it must use the changed solution, since the new permissions alter who sees it.
  const changed = changeAccess(actor, () => actor.data.solutions.update(solution.id, { permissions }));
  publishSolutionChange(actor, changed, { permissions, members_count: countMembers(actor, changed) });
}

function presentSolution(request: PlatformRequest, solution: Solution) {
  const { access, data } = request;
  // Without a member or a recorded visit, `last_access` becomes null.
  const visit = access.member && data.visits.get(`${access.member.id}-solution-${solution.id}`);
  return {
    ...solution,
    last_access: visit?.datetime ?? null,
    members_count: countMembers(request, solution),
  };
}
