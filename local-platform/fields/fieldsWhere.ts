import type { Application, Field } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

/** A field of any table. */
export interface FieldPlace {
  table: Application;
  field: Field;
}

/** Finds fields in all tables of the workspace. */
export function fieldsWhere(
  { data, account }: Actor,
  isWanted: (field: Field, table: Application) => boolean,
): FieldPlace[] {
  return data.applications
    .filter((table) => table.account === account.id)
    .flatMap((table) =>
      table.structure.filter((field) => isWanted(field, table)).map((field) => ({ table, field })),
    );
}
