/*
 * Compares the presented form of a record with its earlier version and tells listeners by what
 * they could see before and can see now. The three pushes exclude each other, so a member gets one
 * at most; whoever could see neither version gets none.
 */
import type { JsonObject, RecordData } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { presentRecord } from './computedValues.ts';
import { isSame } from './values.ts';

/**
 * Pushes the differences between two versions of a record. For members who only see what is assigned to them, it can
 * appear or disappear.
 */
export function publishRecordChange({ data, live, account }: Actor, before: RecordData, next: RecordData) {
  const after = presentRecord(data, next);
  // The earlier version is compared as it was handed in, so it must already hold its calculated
  // values, or these would count as changed.
  const changes = Object.entries(after).filter(([key, value]) => !isSame(value, before[key]));
  if (changes.length === 0) return;
  const { id, application_id } = next;
  const update = { id, application_id, ...Object.fromEntries(changes) };
  const publish = (action: string, data: JsonObject, isFor: (saw: boolean, sees: boolean) => boolean) =>
    live.publish({
      account: account.id,
      channels: [`application-${application_id}-record`, `record-${id}`],
      action,
      data: { type: 'record', ...data },
      isVisibleTo: (access) => isFor(access.seesRecord(before), access.seesRecord(next)),
    });
  publish('entity_changed', { update }, (saw, sees) => saw && sees);
  publish('entity_created', { entity: after }, (saw, sees) => !saw && sees);
  publish('lost_access', { args: { id, application_id } }, (saw, sees) => saw && !sees);
}
