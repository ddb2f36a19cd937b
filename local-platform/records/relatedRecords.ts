import type { Application, RecordData } from '../data/types.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { presentRecord } from './computedValues.ts';

/** The records in the linked-record fields of `records` that the member sees, without duplicates. */
export function relatedRecords(
  { access, data }: PlatformRequest,
  application: Application,
  records: RecordData[],
) {
  const slugs = application.structure
    .filter((field) => field.field_type === 'linkedrecordfield')
    .map((field) => field.slug);
  const found = new Map<string, RecordData>();
  for (const record of records) {
    for (const slug of slugs) {
      const ids = record[slug];
      if (!Array.isArray(ids)) continue;
      for (const id of ids as string[]) {
        const linked = found.has(id) ? undefined : data.records.get(id);
        if (linked && access.seesRecord(linked)) found.set(id, presentRecord(data, linked));
      }
    }
  }
  return [...found.values()];
}
