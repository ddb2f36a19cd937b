import type { Application, RecordData } from '../data/types.ts';
import type { FieldPlace } from '../fields/linkedFields.ts';
import { directReadersOf, isReadBeside, isReadThroughLink } from '../fields/readingFields.ts';
import type { Actor } from '../server/Actor.ts';
import { MAX_DEPTH, valueOf } from './computedValues.ts';
import { publishValues } from './publishValues.ts';
import { idList } from './values.ts';

interface Change {
  application: Application;
  record: RecordData;
  /** The changed fields; undefined for a deleted record, which whatever shows it loses. */
  slugs?: string[];
}

/** A field, and the records in which its value may have changed. */
export interface Touched extends FieldPlace {
  records: ReadonlySet<string>;
}

/** These change with each change of a record. */
const alwaysChanged = ['title', 'last_updated'];

/**
 * Pushes the values that depend on a changed record: lookups, counts, sums and formulas, and what reads these in turn.
 * Returns where they are.
 */
export function publishDependents(actor: Actor, { application, record, slugs }: Change): Touched[] {
  const { data } = actor;
  const records = new Set([record.id]);
  const changed = new Set([...(slugs ?? []), ...alwaysChanged]);
  const seen = new Map<string, Set<string>>();
  const published: Touched[] = [];

  let touched = slugs
    ? application.structure
        .filter(({ slug }) => changed.has(slug))
        .flatMap((field) => readersIn(actor, { table: application, field, records }))
    : linkingTo(actor, application, records);
  for (let depth = 0; depth <= MAX_DEPTH && touched.length > 0; depth++) {
    const news = touched.map((place) => withoutSeen(place, seen)).filter((place) => place.records.size > 0);
    for (const { table, field, records: ids } of news) {
      const values = data.records
        .group(table.id)
        .filter(({ id }) => ids.has(id))
        .map((item) => [item.id, valueOf(data, item, field.slug)]);
      publishValues(actor, table, field.slug, Object.fromEntries(values));
    }
    published.push(...news);
    touched = news.flatMap((place) => readersIn(actor, place));
  }
  return published;
}

/** The fields that read a changed one, with the records in which they do. */
function readersIn(actor: Actor, { table, field, records }: Touched): Touched[] {
  return directReadersOf(actor, table, field.slug).map((reader) => {
    const isBeside = reader.table.id === table.id && isReadBeside(reader.field, field.slug);
    const isLinked = isReadThroughLink(reader.field, table.id, field.slug);
    const linking = isLinked ? recordsLinkingTo(actor, reader, records) : [];
    return { ...reader, records: new Set([...(isBeside ? records : []), ...linking]) };
  });
}

/** All fields that show something of linked records of a table. */
function linkingTo(actor: Actor, { id }: Application, records: ReadonlySet<string>): Touched[] {
  return actor.data.applications
    .filter((table) => table.account === actor.account.id)
    .flatMap((table) =>
      table.structure
        .filter((field) => isReadThroughLink(field, id))
        .map((field) => ({
          table,
          field,
          records: new Set(recordsLinkingTo(actor, { table, field }, records)),
        })),
    );
}

function recordsLinkingTo({ data }: Actor, { table, field }: FieldPlace, records: ReadonlySet<string>) {
  const link = String(field.params.linked_field);
  return data.records
    .group(table.id)
    .filter((record) => idList(record[link]).some((id) => records.has(id)))
    .map(({ id }) => id);
}

/** Values are pushed as they are now, so once is enough: fields can read each other in circles. */
function withoutSeen(place: Touched, seen: Map<string, Set<string>>): Touched {
  const key = `${place.table.id} ${place.field.slug}`;
  const known = seen.get(key) ?? new Set();
  const records = new Set([...place.records].filter((id) => !known.has(id)));
  seen.set(key, new Set([...known, ...records]));
  return { ...place, records };
}
