import { newId } from '../data/ids.ts';
import type { Application, Report } from '../data/types.ts';
import { withoutCounterpart } from '../fields/linkedFields.ts';
import type { Actor } from '../server/Actor.ts';

interface Options {
  name: string;
  order: number;
  withRecords: boolean;
}

/** Copies an application within its solution, with its reports and optionally its records. */
export function copyApplication(
  { data, member }: Actor,
  source: Application,
  { name, order, withRecords }: Options,
) {
  const id = newId();
  const slug = `${source.slug}-copy-${id.slice(-4)}`;
  return data.transaction(() => {
    // Linked-record fields in other applications keep pointing to the original, so links of the copy are one-way.
    const structure = source.structure.map(withoutCounterpart);
    const next = withRecords ? source.next_autonumber : 1;
    const application = { ...source, id, name, slug, order, structure, next_autonumber: next };
    data.applications.put(application);
    const views = data.reports
      .group(source.id)
      .filter((item) => !item.is_private && item.view_mode !== 'dashboard');
    const reports = views.map((item): Report => ({
      ...item,
      id: newId(),
      application: id,
      owner: member.id,
    }));
    for (const report of reports) data.reports.put(report);
    for (const record of withRecords ? data.records.group(source.id) : []) {
      data.records.put({
        ...record,
        id: newId(),
        application_id: id,
        application_slug: slug,
        comments_count: 0,
      });
    }
    return { application, reports };
  });
}
