import { taskOf } from '../access/requestedEntities.ts';
import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { JsonObject, Task } from '../data/types.ts';
import { isActive, membersOf } from '../members/memberOf.ts';
import { invalid } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { reloadMyWork } from './changeWork.ts';
import { recordWork } from './recordWork.ts';

export function addMyWorkRoutes(router: Router) {
  router.get('my-work/unresolved/', (request) => workOf(request).filter((item) => !item.resolved_date));

  router.get('my-work/resolved/', (request) => ({
    items: workOf(request).filter((item) => item.resolved_date),
  }));

  router.get('my-work/settings/', (request) =>
    (['open', 'closed'] as const).map((type) => settingsOf(request, type)),
  );

  router.patch('my-work/settings/:type/', (request) => {
    const held = settingsOf(request, request.params.type === 'closed' ? 'closed' : 'open');
    const { group_by = held.group_by, sort = held.sort } = request.values as Partial<typeof held>;
    const member = request.member.id;
    const id = `${member}-${held.type}`;
    const { type, ...saved } = request.data.workSettings.put({ id, member, type: held.type, group_by, sort });
    return { type, group_by: saved.group_by, sort: saved.sort };
  });

  router.post('my-work/task/', (request) => {
    const stamp = { by: request.member.id, on: stampTime() };
    const task = request.data.tasks.put({
      description: '',
      due_date: null,
      status: 'open',
      title: '',
      assigned_to: request.member.id,
      ...taskValues(request),
      id: newId(),
      account: request.account.id,
      resolved_date: null,
      first_created: stamp,
      last_updated: stamp,
    } as Task);
    publish(request, task, 'entity_created', { entity: taskItem(task) });
    return taskItem(task);
  });

  router.patch('my-work/task/:task/', (request) => {
    const held = taskOf(request);
    const changes = taskValues(request, held);
    const isResolved = (changes.status ?? held.status) === 'resolved';
    const task = request.data.tasks.update(held.id, {
      ...changes,
      resolved_date: isResolved ? (held.resolved_date ?? stampTime()) : null,
      last_updated: { by: request.member.id, on: stampTime() },
    });
    if (task.assigned_to === held.assigned_to) {
      publish(request, task, 'entity_changed', { update: taskItem(task) });
    } else {
      reloadMyWork(request.actor, [held.assigned_to]);
      publish(request, task, 'entity_created', { entity: taskItem(task) });
    }
    return taskItem(task);
  });
}

/** All open and completed work assigned to the member in the workspace. */
function workOf({ data, access, account, member }: PlatformRequest) {
  const tasks = data.tasks.group(member.id).filter((task) => task.account === account.id);
  const solutions = data.solutions.group(account.id).filter((solution) => !solution.delete_date);
  const assigned = solutions
    .filter((solution) => access.seesSolution(solution))
    .flatMap((solution) => data.applications.group(solution.id))
    .flatMap((application) => access.recordsOf(application))
    .flatMap((record) => recordWork(data, record).filter((item) => item.assigned_to === member.id));
  return [...tasks.map(taskItem), ...assigned];
}

function taskItem(held: Task) {
  const { account: _, description, ...task } = held;
  return {
    ...task,
    item_type: 'task',
    application: null,
    record_id: null,
    comment: null,
    field_name: null,
    field_slug: null,
    field_str_value: description,
    status_choices: [],
  };
}

function taskValues({ values, data, account }: PlatformRequest, held?: Task): Partial<Task> {
  const { field_str_value, due_date, ...known } = values;
  // Nobody would ever see it.
  if (known.assigned_to !== undefined && known.assigned_to !== held?.assigned_to) {
    const assignee = membersOf(data, account).find(({ id }) => id === known.assigned_to);
    if (!assignee || !isActive(assignee)) invalid({ assigned_to: ['This member is no longer active.'] });
  }
  return {
    ...known,
    ...(due_date !== undefined && { due_date: dueDateOf(due_date as Task['due_date'], held) }),
    ...(field_str_value !== undefined && { description: String(field_str_value ?? '') }),
  };
}

/** The app sends only the date, so keep the stored `include_time`. */
function dueDateOf(dueDate: Task['due_date'], held?: Task): Task['due_date'] {
  const { date, include_time = held?.due_date?.to_date.include_time ?? false } = dueDate?.to_date ?? {};
  return date ? { to_date: { date, include_time } } : null;
}

function settingsOf({ data, member }: PlatformRequest, type: 'open' | 'closed') {
  const { group_by = null, sort = { field: 'priority', direction: 'asc' } } =
    data.workSettings.get(`${member.id}-${type}`) ?? {};
  return { type, group_by, sort };
}

function publish({ live, account }: PlatformRequest, task: Task, action: string, data: JsonObject) {
  const channels = [`my-work-${task.assigned_to}`];
  live.publish({ account: account.id, channels, action, data: { type: 'my_work', ...data } });
}
