import type { DatabaseSync } from 'node:sqlite';
import type { Entity } from './types.ts';

type Stored = Entity & { [key: string]: unknown };
type Conversion = (database: DatabaseSync) => void;

/**
 * What has been stored stays when `types.ts` changes: each change that the code cannot read old data without needs a
 * conversion at the end of this list. At the start, a data file passes through those that it has not seen yet.
 */
export const conversions: Conversion[] = [
  // Comments had no time at which they were resolved.
  (database) => convert(database, 'comments', (comment) => ({ resolved_on: null, ...comment })),
];

/** Replaces each entity of a collection. */
function convert(database: DatabaseSync, collection: string, next: (held: Stored) => Stored) {
  const write = database.prepare(`UPDATE ${collection} SET value = ? WHERE id = ?`);
  for (const { id, value } of database.prepare(`SELECT id, value FROM ${collection}`).all()) {
    write.run(JSON.stringify(next(JSON.parse(value as string) as Stored)), id as string);
  }
}
