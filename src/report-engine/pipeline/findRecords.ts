import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { createRecordFilter } from './createRecordFilter';
import { keepBeside, type Records } from './keepBeside';
import type { RecordContext } from './RecordContext';

/** Returns the slug of the first field, in the record's key order, that contains the text. */
export type FindMatch = (record: RecordModel, lowerCaseQuery: string) => string | undefined;

interface FieldReader {
  slug: string;
  read(record: RecordModel): string;
}

function createReaders(
  fields: readonly FieldModel[],
  { applicationId, stores }: RecordContext,
): readonly FieldReader[] {
  const fieldsBySlug = new Map(fields.toReversed().map((field) => [field.slug, field]));
  return [...fieldsBySlug.values()].map((field) => {
    const { slug } = field;
    const { findValue } = Config(field.field_type);
    const read = (record: RecordModel) => {
      const value = record[slug];
      return value ? findValue(field, '', value, stores, undefined, applicationId) : '';
    };
    return { slug, read };
  });
}

export function createFindMatch(fields: readonly FieldModel[], context: RecordContext): FindMatch {
  const readers = createReaders(fields, context);
  return (record, query) => {
    const matches: string[] = [];
    for (const { slug, read } of readers) {
      if (record[slug] && read(record).toLowerCase().includes(query)) matches.push(slug);
    }
    if (matches.length <= 1) return matches[0];
    return Object.keys(record).find((slug) => matches.includes(slug));
  };
}

/**
 * Searches the given fields. A longer query searches only the cached result of the shorter one, so typing
 * another letter is cheap and deleting it is free.
 */
export function createRecordFind(fields: readonly FieldModel[], context: RecordContext) {
  const readers = createReaders(fields, context);
  const findMatch = createFindMatch(fields, context);

  const createSearch = (query: string) => ({
    query,
    find: createRecordFilter((record) => {
      try {
        for (const { read } of readers) if (read(record).toLowerCase().includes(query)) return true;
      } catch (error) {
        void ErrorReportingService.captureException(error, { recordId: record.id });
      }
      return false;
    }),
    mark: keepBeside((record) => findMatch(record, query) + record.id),
  });
  const searches: ReturnType<typeof createSearch>[] = [];

  return {
    find(records: Records, text: string): Records {
      const query = text.toLowerCase();
      while (searches.length > 0 && !query.includes(searches.at(-1)!.query)) searches.pop();
      if (!query) return records;
      if (searches.at(-1)?.query !== query) searches.push(createSearch(query));
      return searches.reduce((left, search) => search.find(left), records);
    },

    /**
     * The cells to highlight: the first match of each record found, as field slug and record id in one
     * string. Computed separately, because the list does not need to wait for it.
     */
    getMarks: (found: Records): string[] => [...(searches.at(-1)?.mark(found) ?? [])],
  };
}
