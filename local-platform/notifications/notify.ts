import { Access } from '../access/Access.ts';
import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { JsonObject, Member, Notification } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

interface Content {
  target: JsonObject;
  parameters?: JsonObject;
}

/** Notifies a member of an action by the current member, unless it is about a record that they do not see. */
export function notify(actor: Actor, member: string, action: string, { target, parameters = {} }: Content) {
  const { data, live, account } = actor;
  const { record_id } = (target.target_extra ?? {}) as { record_id?: string };
  const record = data.records.get(record_id);
  const receiver = data.records.get(member) as Member | undefined;
  // Whoever writes a comment can name anybody, also in other workspaces.
  if (receiver?.application_id !== account.members_application) return;
  if (record && !new Access(data, account, receiver).seesRecord(record)) return;
  const notification: Notification = {
    id: newId(),
    account: account.id,
    member,
    actor_id: actor.member.id,
    action,
    datetime: stampTime(),
    read: false,
    target,
    parameters,
  };
  data.notifications.put(notification);
  live.publish({
    account: account.id,
    channels: [`notifications-${member}`],
    action: 'entity_created',
    data: { type: 'notification', entity: notification },
  });
}
