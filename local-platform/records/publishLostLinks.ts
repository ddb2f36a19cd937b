import type { RecordData } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { valueOf } from './computedValues.ts';
import { publishDependents } from './publishDependents.ts';
import { publishValues } from './publishValues.ts';
import { idList } from './values.ts';

/** Pushes the records that linked to a deleted one: their links are kept for whoever restores it, but not shown. */
export function publishLostLinks(actor: Actor, deleted: RecordData) {
  const { data, account } = actor;
  for (const table of data.applications.filter((item) => item.account === account.id)) {
    for (const { slug, field_type, params } of table.structure) {
      if (field_type !== 'linkedrecordfield' || params.linked_application !== deleted.application_id)
        continue;
      const linking = data.records.group(table.id).filter((item) => idList(item[slug]).includes(deleted.id));
      const values = linking.map((record) => [record.id, valueOf(data, record, slug)]);
      publishValues(actor, table, slug, Object.fromEntries(values));
      // Other tables can look up these links.
      for (const record of linking) publishDependents(actor, { application: table, record, slugs: [slug] });
    }
  }
}
