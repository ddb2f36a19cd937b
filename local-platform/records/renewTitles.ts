import type { Account, Field, RecordData } from '../data/types.ts';
import { reloadMyWork } from '../my-work/changeWork.ts';
import type { RecordChange } from '../notifications/tellOfChanges.ts';
import type { Actor } from '../server/Actor.ts';
import { fieldsInTitle, generatedTitle } from './generatedTitle.ts';
import type { Touched } from './publishDependents.ts';
import { publishValues } from './publishValues.ts';
import { idList } from './values.ts';

/**
 * Renews the generated titles that name a changed record, or a value that depends on it, and returns the records that
 * have another title now. Nobody has changed these themselves: they get no stamp and no entry in their history.
 *
 * @param dependents the values that depend on the record
 * @param renewed the ids of the records that are up to date; it grows, so that two records which name each other end
 */
export function renewTitles(
  actor: Actor,
  { id, application_id }: RecordData,
  dependents: Touched[],
  renewed: Set<string>,
) {
  const { data, account } = actor;
  const found: RecordChange[] = [];
  for (const application of data.applications.filter((table) => table.account === account.id)) {
    const named = fieldsInTitle(application);
    const links = named.filter((field) => tableNamedBy(field, account) === application_id);
    const values = dependents.filter(
      ({ table, field }) => table.id === application.id && named.some(({ slug }) => slug === field.slug),
    );
    if (links.length === 0 && values.length === 0) continue;
    const titles: { [record: string]: string } = {};
    for (const record of data.records.group(application.id)) {
      const isNamed =
        links.some(({ slug }) => idList(record[slug]).includes(id)) ||
        values.some(({ records }) => records.has(record.id));
      const title = isNamed && !renewed.has(record.id) && generatedTitle(actor, application, record);
      if (typeof title !== 'string' || title === record.title) continue;
      renewed.add(record.id);
      titles[record.id] = title;
      found.push({ application, next: data.records.update(record.id, { title }), slugs: ['title'] });
    }
    publishValues(actor, application, 'title', titles);
  }
  if (found.length > 0) reloadMyWork(actor);
  return found;
}

/** The table whose records a field names. */
function tableNamedBy({ field_type, params }: Field, account: Account) {
  if (field_type === 'userfield') return account.members_application;
  return field_type === 'linkedrecordfield' ? params.linked_application : undefined;
}
