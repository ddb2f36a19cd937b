import type { Application, JsonObject, RecordData } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { isComputed, presentRecord, valueOf } from './computedValues.ts';
import { publishValues } from './publishValues.ts';
import { fieldNamed, idList, isSame } from './values.ts';

/**
 * Pushes the differences between two versions of a record. For members who only see what is assigned to them, it can
 * appear or disappear.
 */
export function publishRecordChange({ data, live, account }: Actor, before: RecordData, next: RecordData) {
  const after = presentRecord(data, next);
  const changes = Object.entries(after).filter(([key, value]) => !isSame(value, before[key]));
  if (changes.length === 0) return;
  const { id, application_id } = next;
  const update = { id, application_id, ...Object.fromEntries(changes) };
  const publish = (action: string, data: JsonObject, isFor: (saw: boolean, sees: boolean) => boolean) =>
    live.publish({
      account: account.id,
      channels: [`application-${application_id}-record`, `record-${id}`],
      action,
      data: { type: 'record', ...data },
      isVisibleTo: (access) => isFor(access.seesRecord(before), access.seesRecord(next)),
    });
  publish('entity_changed', { update }, (saw, sees) => saw && sees);
  publish('entity_created', { entity: after }, (saw, sees) => !saw && sees);
  publish('lost_access', { args: { id, application_id } }, (saw, sees) => saw && !sees);
}

interface Change {
  application: Application;
  record: RecordData;
  /** The changed fields; by default all, for created and deleted records. */
  slugs?: string[];
}

/** Pushes the values of other records that depend on a changed one: lookups, counts and rollups. */
export function publishDependents(actor: Actor, { application, record, slugs }: Change) {
  const { data, account } = actor;
  for (const other of data.applications.items.values()) {
    if (other.account !== account.id) continue;
    const lookingFields = other.structure.filter((field) => {
      const link = fieldNamed(other, String(field.params.linked_field ?? ''));
      if (!isComputed(field.field_type) || link?.params.linked_application !== application.id) return false;
      const source = fieldNamed(application, String(field.params.field_selection ?? ''));
      const isTouched = source && (slugs?.includes(source.slug) || isComputed(source.field_type));
      return !slugs || isTouched;
    });
    for (const field of lookingFields) {
      const link = String(field.params.linked_field);
      const dependents = data.records
        .group(other.id)
        .filter((item) => idList(item[link]).includes(record.id));
      if (dependents.length === 0) continue;
      const values = dependents.map((item) => [item.id, valueOf(data, item, field.slug)]);
      publishValues(actor, other, field.slug, Object.fromEntries(values));
    }
  }
}
