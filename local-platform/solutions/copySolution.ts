import { newId, newSlug } from '../data/ids.ts';
import type { Application, Solution } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { emptySolution } from './emptySolution.ts';

interface Options {
  name: string;
  withRecords: boolean;
  withComments?: boolean;
}

/**
 * Copies a solution with its applications, reports, tags and optionally records. References within the solution are
 * changed to the copies; references to members of another workspace are removed.
 */
export function copySolution(actor: Actor, source: Solution, { name, withRecords, withComments }: Options) {
  const { data, account, member } = actor;
  const ids = new Map<string, string>([[source.id, newId()]]);
  const applications = data.applications.group(source.id);
  const records = withRecords ? applications.flatMap((item) => data.records.group(item.id)) : [];
  const reports = applications
    .flatMap((item) => data.reports.group(item.id))
    .filter((item) => !item.is_private);
  const folders = applications.flatMap((item) => data.folders.group(item.id));
  const widgets = reports.flatMap((item) => data.widgets.group(item.id));
  const tags = data.tags.group(source.id);
  const comments = withComments ? records.flatMap((item) => data.comments.group(item.id)) : [];
  for (const item of [
    ...applications,
    ...records,
    ...reports,
    ...folders,
    ...widgets,
    ...tags,
    ...comments,
  ]) {
    ids.set(item.id, newId());
  }
  const copy = <Item>(item: Item): Item =>
    JSON.parse(JSON.stringify(item), (_, value) =>
      typeof value === 'string' ? (ids.get(value) ?? value) : value,
    );
  const isForeign = source.account !== account.id;

  return data.transaction(() => {
    const { logo_color, logo_icon, description } = source;
    const id = ids.get(source.id) ?? newId();
    const solution = {
      ...emptySolution(actor),
      id,
      name,
      slug: newSlug(),
      logo_color,
      logo_icon,
      description,
    };
    data.solutions.put(solution);
    const copied: Application[] = applications.map((item) =>
      data.applications.put({
        ...copy(item),
        account: account.id,
        ...(!withRecords && { next_autonumber: 1 }),
      }),
    );
    for (const item of reports) data.reports.put({ ...copy(item), account: account.id, owner: member.id });
    for (const item of folders) data.folders.put(copy(item));
    for (const item of widgets) data.widgets.put(copy(item));
    for (const item of tags) data.tags.put(copy(item));
    for (const item of comments) data.comments.put(copy(item));
    const people = (application: Application) =>
      application.structure
        .filter((field) => field.field_type === 'userfield')
        .map((field) => [field.slug, []]);
    for (const item of records) {
      const application = applications.find((other) => other.id === item.application_id);
      const foreign = isForeign && application ? Object.fromEntries(people(application)) : {};
      const stamp = { by: member.id, on: item.first_created.on };
      const stamps = isForeign ? { first_created: stamp, last_updated: stamp } : {};
      const count = withComments ? item.comments_count : 0;
      data.records.put({ ...copy(item), ...foreign, ...stamps, comments_count: count });
    }
    return { solution, applications: copied };
  });
}
