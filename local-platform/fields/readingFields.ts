import type { Application, Field } from '../data/types.ts';
import { isComputed } from '../records/computedValues.ts';
import { isSame } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';
import { fieldsWhere, type FieldPlace } from './fieldsWhere.ts';
import { publishAllValues, publishComputedValues } from './fieldValues.ts';
import { withSource } from './linkedFields.ts';
import { storeFields } from './storeFields.ts';

/** The calculated fields that read a field themselves, in its own table and through the links of others. */
export function directReadersOf(actor: Actor, { id }: Application, slug: string): FieldPlace[] {
  return fieldsWhere(
    actor,
    (field, table) => isReadThroughLink(field, id, slug) || (table.id === id && isReadBeside(field, slug)),
  );
}

/** These calculated fields, followed by those that read them in turn. */
export function readersOf(actor: Actor, source: Application, slug: string): FieldPlace[] {
  const found: FieldPlace[] = [];
  const search = (table: Application, readSlug: string) => {
    for (const place of directReadersOf(actor, table, readSlug)) {
      if (found.some(({ field }) => field === place.field)) continue;
      found.push(place);
      search(place.table, place.field.slug);
    }
  };
  search(source, slug);
  return found;
}

/** Whether a field shows the values that linked records of a table have in a field. */
export function isReadThroughLink({ field_type: type, params }: Field, table: string, slug: string) {
  return isComputed(type) && params.target_application === table && params.field_selection === slug;
}

/** Whether a field is calculated from another one of the same record. */
export function isReadBeside({ field_type: type, params }: Field, slug: string) {
  const isInFormula = type === 'formulafield' && String(params.formula).includes(`{${slug}}`);
  return isComputed(type) && (params.linked_field === slug || isInFormula);
}

/** Brings the fields that read a changed or deleted field up to date: lookups and rollups keep a copy of it. */
export function updateReaders(actor: Actor, source: Application, slug: string) {
  for (const { table, field } of readersOf(actor, source, slug)) {
    const { structure } = actor.data.applications.get(table.id) ?? table;
    const changed = withSource(actor, structure, field);
    if (!isSame(changed, field)) storeFields(actor, table, [changed]);
    publishComputedValues(actor, table, field.slug);
  }
  // A due date says whether the status beside it is complete.
  const held = actor.data.applications.get(source.id) ?? source;
  for (const { field_type: type, params, slug: due } of held.structure) {
    if (type !== 'duedatefield' || params.linked_field !== slug) continue;
    publishAllValues(actor, held, due);
    updateReaders(actor, held, due);
  }
}
