import { commentOf, recordOf } from '../access/requestedEntities.ts';
import { newId } from '../data/ids.ts';
import { dateTime, stampTime } from '../data/times.ts';
import type { Comment, JsonObject, RecordData } from '../data/types.ts';
import { mentionedIn } from '../documents/mentionedIn.ts';
import { richValue, toPreview, toText } from '../documents/richText.ts';
import { logHistory } from '../history/logHistory.ts';
import { changeWork } from '../my-work/changeWork.ts';
import { notify } from '../notifications/notify.ts';
import { presentRecord } from '../records/computedValues.ts';
import { publishRecordChange } from '../records/publishRecord.ts';
import { notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';

export function addCommentRoutes(router: Router) {
  router.get('comments/', (request) => {
    const record = recordOf(request, request.query.get('record'));
    const results = request.data.comments.group(record.id);
    return { count: results.length, results };
  });

  router.post('comments/', (request) => {
    const { data, member, values } = request;
    const record = recordOf(request, values.record);
    const parent = data.comments.get(values.parent_comment as string | undefined);
    if (values.parent_comment && parent?.record !== record.id) notFound();
    const comment: Comment = {
      id: newId(),
      record: record.id,
      application: record.application_id,
      member: member.id,
      message: messageOf(values),
      type: 'comment',
      assigned_to: textOrNull(values.assigned_to),
      resolved_by: null,
      resolved_on: null,
      reactions: [],
      created_on: stampTime(),
      key: '',
      parent_comment: parent?.id ?? null,
    };
    changeWork(request.actor, record.id, () => data.comments.put(comment));
    publish(request, comment, 'entity_created', { entity: comment });
    log(request, comment, parent ? 'REPLY_CREATED' : 'CREATED');
    tellPeople(request, comment);
    countComments(request, record);
    return comment;
  });

  router.patch('comments/:comment/', (request) => {
    const held = commentOf(request);
    const { values } = request;
    const changes = {
      ...('message' in values && { message: messageOf(values) }),
      ...('assigned_to' in values && { assigned_to: textOrNull(values.assigned_to) }),
    };
    const changed = change(request, held, changes);
    log(request, changed, held.parent_comment ? 'REPLY_EDITED' : 'EDITED');
    tellPeople(request, changed, held);
    return changed;
  });

  router.delete('comments/:comment/', (request) => {
    const held = commentOf(request);
    const { data } = request;
    const replies = data.comments.group(held.record).filter((item) => item.parent_comment === held.id);
    changeWork(request.actor, held.record, () => {
      for (const { id } of [held, ...replies]) data.comments.remove(id);
    });
    publish(request, held, 'entity_changed', { update: { id: held.id, deleted_on: dateTime() } });
    log(request, held, held.parent_comment ? 'REPLY_DELETED' : 'DELETED');
    countComments(request, recordOf(request, held.record));
  });

  router.post('comments/:comment/resolve/', (request) => {
    const held = commentOf(request);
    const isResolved = request.values.resolve === true;
    const resolved = { resolved_by: request.member.id, resolved_on: stampTime() };
    const changed = change(request, held, isResolved ? resolved : { resolved_by: null, resolved_on: null });
    log(request, changed, isResolved ? 'RESOLVED' : 'UNRESOLVED');
    if (held.member !== request.member.id)
      tell(request, held, held.member, isResolved ? 'RESOLVED' : 'UNRESOLVED');
    countComments(request, recordOf(request, held.record));
    return changed;
  });

  router.post('comments/:comment/reactions/', (request) => {
    const held = commentOf(request);
    const member = request.member.id;
    const others = held.reactions.filter((reaction) => reaction.member !== member);
    const emoji = textOrNull(request.values.emoji);
    return change(request, held, { reactions: emoji ? [...others, { emoji, member }] : others });
  });
}

function change(request: PlatformRequest, { id, record }: Comment, changes: Partial<Comment>) {
  const changed = changeWork(request.actor, record, () => request.data.comments.update(id, changes));
  publish(request, changed, 'entity_changed', { update: { id, ...changes } });
  return changed;
}

function publish({ live, account }: PlatformRequest, { record }: Comment, action: string, data: JsonObject) {
  const channels = [`record-${record}-comments`];
  live.publish({ account: account.id, channels, action, data: { type: 'comment', ...data } });
}

/** The number shown on a record counts its unresolved comments, without replies. */
function countComments(request: PlatformRequest, record: RecordData) {
  const { data, actor } = request;
  const open = data.comments.group(record.id).filter((item) => !item.parent_comment && !item.resolved_by);
  const before = presentRecord(data, record);
  publishRecordChange(actor, before, data.records.update(record.id, { comments_count: open.length }));
}

function log(request: PlatformRequest, comment: Comment, type: string) {
  logHistory(request.actor, comment.record, 'comment', { type, preview: toText(comment.message.data) });
}

/** Notifies a new assignee, and everybody whom the comment did not mention before. */
function tellPeople(request: PlatformRequest, comment: Comment, before?: Comment) {
  const { assigned_to, message } = comment;
  const assignee = assigned_to === before?.assigned_to ? null : assigned_to;
  const known = [request.member.id, assignee, ...mentionedIn(request, before?.message.data)];
  const mentioned = new Set(mentionedIn(request, message.data).filter((id) => !known.includes(id)));
  if (assignee && assignee !== request.member.id) tell(request, comment, assignee, 'ASSIGNED');
  for (const id of mentioned) tell(request, comment, id, 'MENTION');
}

function tell(request: PlatformRequest, comment: Comment, member: string, type: string) {
  const extra = { application_id: comment.application, record_id: comment.record, comment_id: comment.id };
  notify(request.actor, member, 'comment', {
    target: { target_type: 'comment', target_id: comment.id, target_extra: extra },
    parameters: { type, preview: toPreview(comment.message.data) },
  });
}

function messageOf({ message }: JsonObject) {
  const value = (message ?? {}) as JsonObject;
  return { ...value, ...richValue(value.data ?? {}), yjsData: value.yjsData ?? '' };
}

function textOrNull(value: unknown) {
  return typeof value === 'string' && value !== '' ? value : null;
}
