import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Field } from '../data/types.ts';

/** For a lookup, the field whose values it shows. */
export function sourceOf(field: Field | undefined) {
  const { field_type, params } = field ?? {};
  return (field_type === 'lookupfield' ? params?.target_field_structure : field) as Field | undefined;
}

/**
 * The linked record or member that a field names by its id. In other fields, members can write ids of records that they
 * must not see.
 */
export function namedRecord(
  data: PlatformData,
  { account }: Application,
  field: Field | undefined,
  id: string,
) {
  const { field_type, params } = sourceOf(field) ?? {};
  const isMember = field_type === 'userfield';
  const table = isMember ? data.accounts.get(account)?.members_application : params?.linked_application;
  const record = isMember || field_type === 'linkedrecordfield' ? data.records.get(id) : undefined;
  return record?.application_id === table ? record : undefined;
}
