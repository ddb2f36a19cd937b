/*
 * Replaces fields of a stored table by slug, keeping their positions, and then publishes them.
 */
import { publishFields } from '../applications/publishApplication.ts';
import type { Application, Field } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

/** Stores and pushes fields of a table that have got other settings. */
export function storeFields(actor: Actor, { id }: Application, fields: Field[]) {
  // Callers may hold a table from before an earlier update, so its current structure is read
  // again.
  const table = actor.data.applications.get(id);
  if (!table || fields.length === 0) return;
  const changed = new Map(fields.map((field) => [field.slug, field]));
  const structure = table.structure.map((held) => changed.get(held.slug) ?? held);
  publishFields(actor, actor.data.applications.update(id, { structure }), 'field_list_changed', { fields });
}
