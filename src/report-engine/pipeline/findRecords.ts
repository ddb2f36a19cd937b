import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/FieldModel';
import type { RecordModel } from '@/model/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { createRecordFilter } from './createRecordFilter';
import { keepBeside, type Records } from './keepBeside';
import type { RecordContext } from './RecordContext';

export interface FoundRecords {
  records: Records;
  /** The cells to mark: of each record the first field that matches, as field slug and record id in one text. */
  marks: string[];
}

/** Gives the slug of the first field, in the record's own order of keys, that contains the text. */
export type FindMatch = (record: RecordModel, lowerCaseQuery: string) => string | undefined;

interface FieldReader {
  slug: string;
  read(record: RecordModel): string;
}

function createReaders(
  fields: readonly FieldModel[],
  { applicationId, stores }: RecordContext,
): ReadonlyMap<string, FieldReader> {
  const readers = new Map<string, FieldReader>();
  for (const field of fields) {
    const { slug } = field;
    const { findValue } = Config(field.field_type);
    const read = (record: RecordModel) => {
      const value = record[slug];
      return value ? findValue(field, '', value, stores, undefined, applicationId) : '';
    };
    if (!readers.has(slug)) readers.set(slug, { slug, read });
  }
  return readers;
}

export function createFindMatch(fields: readonly FieldModel[], context: RecordContext): FindMatch {
  const readers = createReaders(fields, context);
  return (record, query) => {
    for (const slug in record) {
      const reader = readers.get(slug);
      if (reader && record[slug] && reader.read(record).toLowerCase().includes(query)) return slug;
    }
    return undefined;
  };
}

/**
 * Searches in the given fields. Each longer text is looked for among the records found for the shorter
 * one, which are remembered: the next letter costs little, and taking it back costs nothing.
 */
export function createRecordFind(fields: readonly FieldModel[], context: RecordContext) {
  const readers = [...createReaders(fields, context).values()];
  const findMatch = createFindMatch(fields, context);

  const createSearch = (query: string) => ({
    query,
    find: createRecordFilter((record) => {
      try {
        for (const reader of readers) if (reader.read(record).toLowerCase().includes(query)) return true;
      } catch (error) {
        void ErrorReportingService.captureException(error, { recordId: record.id });
      }
      return false;
    }),
    mark: keepBeside((record) => findMatch(record, query) + record.id),
  });
  const searches: ReturnType<typeof createSearch>[] = [];

  return (records: Records, text: string): FoundRecords => {
    const query = text.toLowerCase();
    while (searches.length > 0 && !query.includes(searches.at(-1)!.query)) searches.pop();
    if (!query) return { records, marks: [] };
    if (searches.at(-1)?.query !== query) searches.push(createSearch(query));
    const found = searches.reduce((left, search) => search.find(left), records);
    return { records: found, marks: [...searches.at(-1)!.mark(found)] };
  };
}
