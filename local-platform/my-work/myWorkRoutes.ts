import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { Choice, JsonObject, Member, RecordData, Task } from '../data/types.ts';
import { toText } from '../documents/richText.ts';
import { notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { isVisible } from '../solutions/access.ts';

const priorities = ['urgent', 'high', 'normal', 'low'];
const taskKeys = ['title', 'assigned_to', 'due_date', 'priority', 'status', 'solution', 'field_str_value'];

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
    const held = request.data.tasks.get(request.params.task) ?? notFound();
    if (held.account !== request.account.id) notFound();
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
      publish(request, held, 'reload_my_work');
      publish(request, task, 'entity_created', { entity: taskItem(task) });
    }
    return taskItem(task);
  });
}

/** All open and completed work assigned to the member in the workspace. */
function workOf(request: PlatformRequest) {
  const { data, account, member } = request;
  const items = data.tasks.group(member.id).filter((task) => task.account === account.id);
  return [...items.map(taskItem), ...assignedRecords(request, member), ...assignedComments(request, member)];
}

function assignedRecords({ data, account }: PlatformRequest, member: Member) {
  return data.applications
    .filter((application) => application.account === account.id && !application.system)
    .filter((application) => {
      const solution = data.solutions.get(application.solution);
      return solution !== undefined && !solution.delete_date && isVisible(data, solution, member);
    })
    .flatMap((application) => {
      const people = application.structure.filter(
        (item) => item.field_type === 'userfield' && !item.params.system,
      );
      const checklists = application.structure.filter((item) => item.field_type === 'checklistfield');
      const records = data.records.group(application.id).filter((record) => !record.deleted_date.date);
      return records.flatMap((record) => {
        const field = people.find(({ slug }) => (record[slug] as string[] | null)?.includes?.(member.id));
        const own = field ? [recordItem(record, { data, member, field })] : [];
        const checks = checklists.flatMap((list) =>
          ((record[list.slug] as { items?: JsonObject[] } | null)?.items ?? [])
            .filter((item) => item.assignee === member.id)
            .map((item) => ({
              ...recordItem(record, { data, member, field: list }),
              id: String(item.id),
              item_type: 'checklist_item',
              title: toText((item.content as JsonObject | undefined)?.data),
              due_date: item.due_date
                ? { to_date: { date: `${item.due_date as string}T00:00:00Z`, include_time: false } }
                : null,
              status: item.completed ? 'resolved' : 'open',
              status_choices: [],
              resolved_date: item.completed ? (item.completed_at ?? record.last_updated.on) : null,
            })),
        );
        return [...own, ...checks];
      });
    });
}

interface Context {
  data: PlatformRequest['data'];
  member: Member;
  field: { slug: string; label: string };
}

function recordItem(record: RecordData, { data, member, field }: Context) {
  const application = data.applications.get(record.application_id);
  const fieldOf = (type: string) => application?.structure.find((item) => item.field_type === type);
  const statusField = fieldOf('statusfield');
  const dueField = fieldOf('duedatefield');
  const status = statusField && (record[statusField.slug] as { value?: string; updated_on?: string } | null);
  const choices = (statusField?.params.choices ?? []) as Choice[];
  const choice = choices.find((item) => item.value === status?.value);
  const due = dueField && (record[dueField.slug] as { to_date?: { date: string | null } } | null);
  return {
    id: `${record.id}-${field.slug}`,
    item_type: 'record',
    title: record.title,
    application: record.application_id,
    record_id: record.id,
    comment: null as string | null,
    field_name: field.label,
    field_slug: field.slug,
    field_str_value: null as string | null,
    assigned_to: member.id,
    due_date: (due?.to_date?.date ? due : null) as unknown,
    priority: priorities.includes(String(record.priority)) ? record.priority : null,
    status: choice?.label ?? '',
    status_choices: choices,
    resolved_date: (choice?.is_complete ? (status?.updated_on ?? record.last_updated.on) : null) as unknown,
    solution: application?.solution ?? null,
    first_created: record.first_created,
    last_updated: record.last_updated,
  };
}

function assignedComments({ data }: PlatformRequest, member: Member) {
  const comments = data.comments.filter((comment) => comment.assigned_to === member.id);
  return comments.flatMap((comment) => {
    const record = data.records.get(comment.record);
    if (!record) return [];
    return {
      ...recordItem(record, { data, member, field: { slug: '', label: '' } }),
      id: comment.id,
      item_type: 'comment',
      title: toText(comment.message.data),
      comment: comment.id,
      field_name: null,
      field_slug: null,
      due_date: null,
      status: comment.resolved_by ? 'resolved' : 'open',
      status_choices: [],
      resolved_date: comment.resolved_by ? record.last_updated.on : null,
    };
  });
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

function taskValues({ values }: PlatformRequest, held?: Task): Partial<Task> {
  const { field_str_value, due_date, ...known } = Object.fromEntries(
    taskKeys.filter((key) => key in values).map((key) => [key, values[key]]),
  );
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

function publish({ live, account }: PlatformRequest, task: Task, action: string, data?: JsonObject) {
  const channels = [`my-work-${task.assigned_to}`];
  live.publish({ account: account.id, channels, action, data: { type: 'my_work', ...data } });
}
