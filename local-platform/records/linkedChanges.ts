import { Access } from '../access/Access.ts';
import type { Application, RecordData } from '../data/types.ts';
import { counterpartOf } from '../fields/linkedFields.ts';
import type { Actor } from '../server/Actor.ts';
import { invalid } from '../server/HttpError.ts';
import { fieldNamed, idList } from './values.ts';

interface LinkChange {
  application: Application;
  record: RecordData;
  /** Its changed links, by field. */
  values: { [slug: string]: string[] };
  /** The field of the saved record that causes the change. */
  through: string;
}

interface Save {
  application: Application;
  before: Partial<RecordData>;
  record: Pick<RecordData, 'id'> & Partial<RecordData>;
}

/**
 * What changed links mean for other records: those on the other side link back, and where they allow a single entry, the
 * record that they linked to until now loses them.
 */
export function linkedChanges(actor: Actor, { application, before, record }: Save): LinkChange[] {
  const { records } = actor.data;
  const changes = new Map<string, LinkChange>();
  for (const field of application.structure) {
    const counterpart = counterpartOf(actor, application, field);
    if (!counterpart) continue;
    const { table, field: back } = counterpart;
    const linksOf = (id: string, slug: string) =>
      idList(changes.get(id)?.values[slug] ?? records.get(id)?.[slug]);
    const change = (place: Application, id: string, slug: string, links: string[]) => {
      const linked = records.get(id);
      if (linked?.application_id !== place.id || id === record.id) return;
      const known = changes.get(id) ?? {
        application: place,
        record: linked,
        values: {},
        through: field.slug,
      };
      changes.set(id, { ...known, values: { ...known.values, [slug]: links } });
    };

    const isSingle = back.params.entries_allowed === 'single';
    const [old, current] = [idList(before[field.slug]), idList(record[field.slug])];
    const others = (id: string) => linksOf(id, back.slug).filter((item) => item !== record.id);
    for (const id of old.filter((item) => !current.includes(item))) change(table, id, back.slug, others(id));
    for (const id of current.filter((item) => !old.includes(item))) {
      for (const former of isSingle ? others(id) : []) {
        const kept = linksOf(former, field.slug).filter((item) => item !== id);
        change(application, former, field.slug, kept);
      }
      change(table, id, back.slug, isSingle ? [record.id] : [...others(id), record.id]);
    }
  }
  return [...changes.values()];
}

/** Refuses changes that take away a link which the member does not see, or the last one where one is required. */
export function checkLinkedChanges({ data, account, member }: Actor, saved: string, changes: LinkChange[]) {
  const access = new Access(data, account, member);
  const isThere = (id: string) => id === saved || data.records.get(id)?.deleted_date.date === null;
  const losses = changes
    // Whoever restores a record completes it then.
    .filter(({ record }) => !record.deleted_date.date)
    .flatMap(({ application, record, values, through }) =>
      Object.entries(values).map(([slug, links]) => ({
        name: record.title ? `"${record.title}"` : 'A record',
        field: fieldNamed(application, slug),
        lost: idList(record[slug]).filter((id) => isThere(id) && !links.includes(id)),
        isEmptied: !links.some(isThere),
        through,
      })),
    )
    .filter(({ lost }) => lost.length > 0);
  for (const { name, lost, through } of losses) {
    const others = lost.flatMap((id) => (id === saved ? [] : (data.records.get(id) ?? [])));
    if (others.some((other) => !access.seesRecord(other)))
      invalid({ [through]: [`${name} already links to a record that you do not see.`] });
  }
  for (const { name, field, isEmptied, through } of losses) {
    if (field?.params.required === true && isEmptied)
      invalid({ [through]: [`${name} needs an entry in "${field.label}".`] });
  }
}
