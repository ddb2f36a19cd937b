import { Config } from '@/fields/Config';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { Stores } from '@/stores/stores';

/** The initial value of each field in a new record. */
export function newRecordTemplate(
  { structure }: Pick<ApplicationModel, 'structure'>,
  memberStore: Stores['memberStore'],
) {
  return Object.fromEntries(
    structure.map((field) => [
      field.slug,
      Config(field.field_type).recordTemplate(field, { memberStore }) as unknown,
    ]),
  );
}
