import type { Application, RecordData } from '../data/types.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { presentRecord } from './computedValues.ts';

/**
 * The records in the linked-record fields of `records` that the member sees, without duplicates. Slugs reduce them to
 * those in these fields, which may also be lookups of links.
 */
export function relatedRecords(
  { access, data }: PlatformRequest,
  application: Application,
  records: RecordData[],
  wanted: readonly string[] = [],
) {
  const slugs = application.structure
    .filter(({ field_type, slug }) =>
      wanted.length > 0 ? wanted.includes(slug) : field_type === 'linkedrecordfield',
    )
    .map((field) => field.slug);
  const found = new Map<string, RecordData>();
  for (const record of records) {
    for (const slug of slugs) {
      const ids = record[slug];
      if (!Array.isArray(ids)) continue;
      for (const id of ids.flat() as string[]) {
        const linked = found.has(id) ? undefined : data.records.get(id);
        if (linked && access.seesRecord(linked)) found.set(id, presentRecord(data, linked));
      }
    }
  }
  return [...found.values()];
}
