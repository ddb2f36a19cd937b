import type { Application, JsonObject } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

export function publishNewApplication(actor: Actor, application: Application) {
  publish(actor, application, 'entity_created', { entity: application });
}

export function publishApplicationChange(
  actor: Actor,
  application: Application,
  changes: Partial<Application>,
) {
  const update = { id: application.id, solution: application.solution, ...changes };
  publish(actor, application, 'entity_changed', { update });
}

export function publishDeletedApplication(actor: Actor, application: Application) {
  publish(actor, application, 'entity_deleted', { id: application.id });
}

function publish({ live }: Actor, application: Application, action: string, data: JsonObject) {
  live.publish({
    account: application.account,
    channels: [`solution-${application.solution}-application`, `application-${application.id}`],
    action,
    data: { type: 'application', ...data },
  });
}

/** Pushes changed fields to everybody who has the application open. */
export function publishFields({ live }: Actor, application: Application, action: string, args: JsonObject) {
  live.publish({
    account: application.account,
    channels: [`application-${application.id}`],
    action,
    data: { type: 'field', args: { application: application.id, solution: application.solution, ...args } },
  });
}
