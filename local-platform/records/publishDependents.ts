import type { Application, Field, RecordData } from '../data/types.ts';
import { fieldsWhere, type FieldPlace } from '../fields/fieldsWhere.ts';
import { directReadersOf, isReadBeside, isReadThroughLink } from '../fields/readingFields.ts';
import type { Actor } from '../server/Actor.ts';
import { MAX_DEPTH, valueOf } from './computedValues.ts';
import { publishValues } from './publishValues.ts';
import { idList } from './values.ts';

interface Change {
  application: Application;
  record: RecordData;
  /** The changed fields; undefined for a deleted record. */
  slugs?: string[];
}

/** A field, and the records in which its value may have changed. */
export interface Touched extends FieldPlace {
  records: ReadonlySet<string>;
}

/** These change with each change of a record. */
const alwaysChanged = ['title', 'last_updated'];

/**
 * Pushes the values that depend on a changed record: lookups, counts, sums and formulas, and what reads these in turn. For
 * a deleted record, these begin with the links to it. Returns where they are.
 */
export function publishDependents(actor: Actor, { application, record, slugs }: Change): Touched[] {
  const { data } = actor;
  const records = new Set([record.id]);
  const seen = new Map<string, Set<string>>();
  const published: Touched[] = [];

  // A due date says whether the status beside it is complete.
  const changesWith = ({ slug, field_type: type, params }: Field) =>
    type === 'duedatefield' ? [slug, String(params.linked_field)] : [slug];
  let touched = slugs
    ? application.structure
        .filter((field) => changesWith(field).some((slug) => [...alwaysChanged, ...slugs].includes(slug)))
        .flatMap((field) => readersIn(actor, { table: application, field, records }))
    : linksTo(actor, record);
  // One round more than calculated values can depend on each other: the first one can be that of the links.
  for (let round = 0; round <= MAX_DEPTH + 1 && touched.length > 0; round++) {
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
    const link = String(reader.field.params.linked_field);
    const linking = isLinked ? recordsLinking(actor, reader.table, link, records) : [];
    return { ...reader, records: new Set([...(isBeside ? records : []), ...linking]) };
  });
}

/** Links to a deleted record are kept for whoever restores it, but not shown. */
function linksTo(actor: Actor, { id, application_id }: RecordData): Touched[] {
  return fieldsWhere(
    actor,
    ({ field_type: type, params }) =>
      type === 'linkedrecordfield' && params.linked_application === application_id,
  ).map(({ table, field }) => ({
    table,
    field,
    records: new Set(recordsLinking(actor, table, field.slug, new Set([id]))),
  }));
}

/** The records of a table that link to some of the given ones in a field. */
function recordsLinking({ data }: Actor, table: Application, slug: string, to: ReadonlySet<string>) {
  return data.records
    .group(table.id)
    .filter((record) => idList(record[slug]).some((id) => to.has(id)))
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
