/*
 * Stores one history entry that names the acting member and the time of the call; callers supply
 * the action and its parameters.
 */
import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { JsonObject } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

/** Adds an entry to a record's history. */
export function logHistory({ data, member }: Actor, record: string, action: string, parameters: JsonObject) {
  const id = newId();
  data.history.put({ id, target_id: record, action, actor_id: member.id, datetime: stampTime(), parameters });
}
