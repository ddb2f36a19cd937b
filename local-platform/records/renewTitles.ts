import type { Application, RecordData } from '../data/types.ts';
import { reloadMyWork } from '../my-work/changeWork.ts';
import type { RecordChange } from '../notifications/tellOfChanges.ts';
import type { Actor } from '../server/Actor.ts';
import { isComputed } from './computedValues.ts';
import { fieldsInTitle, generatedTitle } from './generatedTitle.ts';
import { publishValues } from './publishValues.ts';
import { idList } from './values.ts';

/**
 * Renews the generated titles that name a changed record, or what it holds, and returns the records that have another
 * title now. Nobody has changed these themselves: they get no stamp and no entry in their history.
 *
 * @param renewed the ids of the records that are up to date; it grows, so that two records which name each other end
 */
export function renewTitles(actor: Actor, { id, application_id }: RecordData, renewed: Set<string>) {
  const { data, account } = actor;
  const found: RecordChange[] = [];
  for (const application of data.applications.filter((table) => table.account === account.id)) {
    const links = linksInTitle(application, application_id, account.members_application);
    if (links.length === 0) continue;
    const titles: { [record: string]: string } = {};
    for (const record of data.records.group(application.id)) {
      if (renewed.has(record.id) || !links.some((slug) => idList(record[slug]).includes(id))) continue;
      const title = generatedTitle(actor, application, record);
      if (title === undefined || title === record.title) continue;
      renewed.add(record.id);
      titles[record.id] = title;
      found.push({ application, next: data.records.update(record.id, { title }), slugs: ['title'] });
    }
    publishValues(actor, application, 'title', titles);
  }
  if (found.length > 0) reloadMyWork(actor);
  return found;
}

/** The fields through which generated titles read the records of a table: named themselves, or by a lookup or formula. */
function linksInTitle(application: Application, table: string, members: string) {
  const named = fieldsInTitle(application);
  const readsLinks = named.some(({ field_type }) => isComputed(field_type));
  return application.structure
    .filter((field) => readsLinks || named.includes(field))
    .filter(({ field_type: type, params }) =>
      type === 'userfield'
        ? table === members
        : type === 'linkedrecordfield' && params.linked_application === table,
    )
    .map(({ slug }) => slug);
}
