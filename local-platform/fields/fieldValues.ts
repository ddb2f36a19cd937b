import type { Application, RecordData } from '../data/types.ts';
import { isComputed, presentRecord, valueOf } from '../records/computedValues.ts';
import { linkedChanges } from '../records/linkedChanges.ts';
import { publishRecordChange } from '../records/publishRecord.ts';
import { publishValues } from '../records/publishValues.ts';
import { fieldNamed, isSame } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';

/** Whoever has the solution open listens to changes of whole columns, also of tables that are not on the screen. */
const migrationOf = ({ solution }: Application) => `solution-${solution}-application-records-migration`;

/** Sets the values of a field in all records, also in the trash, and pushes those that have changed. */
export function setValues(
  actor: Actor,
  { id }: Application,
  slug: string,
  valueFor: (record: RecordData) => unknown,
) {
  const { data } = actor;
  const application = data.applications.get(id);
  if (!application) return;
  const isLink = fieldNamed(application, slug)?.field_type === 'linkedrecordfield';
  const values: { [record: string]: unknown } = {};
  for (const record of data.records.group(id)) {
    const value = valueFor(record) ?? null;
    if (isSame(value, record[slug])) continue;
    const changed = data.records.put({ ...record, [slug]: value });
    values[record.id] = valueOf(data, changed, slug) ?? null;
    const linked = isLink ? linkedChanges(actor, { application, before: record, record: changed }) : [];
    for (const { record: other, values: links } of linked) {
      publishRecordChange(actor, presentRecord(data, other), data.records.put({ ...other, ...links }));
    }
  }
  publishValues(actor, application, slug, values, [migrationOf(application)]);
}

/** Pushes the values of a field to the open reports, if they are calculated. */
export function publishComputedValues(actor: Actor, { id }: Application, slug: string) {
  const application = actor.data.applications.get(id);
  if (!application || !isComputed(fieldNamed(application, slug)?.field_type ?? '')) return;
  publishAllValues(actor, application, slug);
}

/** Pushes all values of a field to the open reports. */
export function publishAllValues(actor: Actor, application: Application, slug: string) {
  const { data } = actor;
  const values = data.records.group(application.id).map((record) => [record.id, valueOf(data, record, slug)]);
  publishValues(actor, application, slug, Object.fromEntries(values), [migrationOf(application)]);
}
