import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { JsonObject, Notification } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

interface Content {
  target: JsonObject;
  parameters?: JsonObject;
}

/** Notifies a member of an action by the current member. */
export function notify(actor: Actor, member: string, action: string, { target, parameters = {} }: Content) {
  const notification: Notification = {
    id: newId(),
    account: actor.account.id,
    member,
    actor_id: actor.member.id,
    action,
    datetime: stampTime(),
    read: false,
    target,
    parameters,
  };
  actor.data.notifications.put(notification);
  actor.live.publish({
    account: actor.account.id,
    channels: [`notifications-${member}`],
    action: 'entity_created',
    data: { type: 'notification', entity: notification },
  });
}
