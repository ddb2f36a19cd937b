import type { Application, Field } from '../data/types.ts';
import { isComputed } from '../records/computedValues.ts';
import { isSame } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';
import { publishComputedValues } from './fieldValues.ts';
import { withSource, type FieldPlace } from './linkedFields.ts';
import { storeFields } from './storeFields.ts';

/**
 * The calculated fields that read a field, in its own table and through the links of others, followed by those that read
 * them in turn.
 */
export function readersOf({ data, account }: Actor, source: Application, slug: string): FieldPlace[] {
  const tables = data.applications.filter((table) => table.account === account.id);
  const found: FieldPlace[] = [];
  const search = (read: Application, readSlug: string) => {
    for (const table of tables) {
      for (const field of table.structure) {
        const isNew = !found.some((place) => place.table === table && place.field === field);
        if (!isNew || !reads(table, field, read.id, readSlug)) continue;
        found.push({ table, field });
        search(table, field.slug);
      }
    }
  };
  search(source, slug);
  return found;
}

function reads(table: Application, { field_type, params }: Field, id: string, slug: string): boolean {
  if (!isComputed(field_type)) return false;
  if (params.target_application === id && params.field_selection === slug) return true;
  const isInFormula = field_type === 'formulafield' && String(params.formula).includes(`{${slug}}`);
  return table.id === id && (params.linked_field === slug || isInFormula);
}

/** Brings the fields that read a changed or deleted field up to date: lookups and rollups keep a copy of it. */
export function updateReaders(actor: Actor, source: Application, slug: string) {
  for (const { table, field } of readersOf(actor, source, slug)) {
    const { structure } = actor.data.applications.get(table.id) ?? table;
    const changed = withSource(actor, structure, field);
    if (!isSame(changed, field)) storeFields(actor, table, [changed]);
    publishComputedValues(actor, table, field.slug);
  }
}
