import { Config } from '@/fields/Config';
import { getFoundText } from '@/fields/getFoundText';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { toQuery, toSearchText } from '@/utils/search';
import { keepBeside, type MayGoOn, type Records } from './keepBeside';
import type { RecordContext } from './RecordContext';

/** Returns the slug of the first field, in the record's key order, that contains the text. */
export type FindMatch = (record: RecordModel, query: string) => string | undefined;

interface FieldReader {
  slug: string;
  /** The value's text as searches compare it; an empty string without a value. */
  read(record: RecordModel): string;
}

function createReaders(
  fields: readonly FieldModel[],
  { applicationId, stores }: RecordContext,
): readonly FieldReader[] {
  const fieldsBySlug = new Map(fields.toReversed().map((field) => [field.slug, field]));
  return [...fieldsBySlug.values()].map((field) => {
    const { slug } = field;
    const config = Config(field.field_type);
    const read = (record: RecordModel) => {
      const value = record[slug];
      return value ? toSearchText(getFoundText(config, field, value, stores, applicationId)) : '';
    };
    return { slug, read };
  });
}

export function createFindMatch(fields: readonly FieldModel[], context: RecordContext): FindMatch {
  const readers = new Map(createReaders(fields, context).map(({ slug, read }) => [slug, read]));
  return (record, query) =>
    Object.keys(record).find((slug) => record[slug] && readers.get(slug)?.(record).includes(query));
}

export interface Found {
  /** While the search is incomplete, the matches so far; until the first match, the last result. */
  found: Records;
  isComplete: boolean;
}

/** The records that contain the text, and what to highlight in them. */
function createSearch(query: string, readers: readonly FieldReader[], findMatch: FindMatch): Search {
  const matches = keepBeside((record) => {
    try {
      for (const { read } of readers) if (read(record).includes(query)) return true;
    } catch (error) {
      void ErrorReportingService.captureException(error, { recordId: record.id });
    }
    return false;
  });
  let before: Records = [];
  let read = 0;
  let found: Records = [];
  return {
    query,
    isComplete: false,
    find(records, mayGoOn) {
      const results = matches(records, mayGoOn);
      if (records !== before || results.length !== read) {
        const now = records.filter((_, position) => results[position]);
        // The same list for the same matches, so that the following steps have nothing to do.
        const isSame = now.length === found.length && now.every((record, place) => record === found[place]);
        if (!isSame) found = now;
      }
      before = records;
      read = results.length;
      this.isComplete = read === records.length;
      return { found, isComplete: this.isComplete };
    },
    mark: keepBeside((record) => findMatch(record, query) + record.id),
  };
}

interface Search {
  readonly query: string;
  isComplete: boolean;
  find(records: Records, mayGoOn?: MayGoOn): Found;
  mark(found: Records, mayGoOn?: MayGoOn): readonly string[];
}

/**
 * Searches the given fields. A longer query searches only the cached result of the shorter one, so typing
 * another letter is cheap and deleting it is free.
 */
export function createRecordFind(fields: readonly FieldModel[], context: RecordContext) {
  const readers = createReaders(fields, context);
  const findMatch = createFindMatch(fields, context);
  let searches: Search[] = [];
  let shown: Records | undefined;

  /** Can pause in large tables: call it again to go on. */
  const findInSlices = (records: Records, text: string, mayGoOn?: MayGoOn): Found => {
    const query = toQuery(text);
    while (searches.length > 0 && !query.includes(searches.at(-1)!.query)) searches.pop();
    if (!query) return { found: (shown = records), isComplete: true };
    if (searches.at(-1)?.query !== query) {
      // The matches of an unfinished search are not all that the longer query can have.
      if (searches.at(-1)?.isComplete === false) searches.pop();
      searches.push(createSearch(query, readers, findMatch));
    }
    let result: Found = { found: records, isComplete: true };
    for (const search of searches) {
      result = search.find(result.found, mayGoOn);
      if (result.isComplete || search === searches.at(-1)) continue;
      // Other records have been loaded: start again.
      searches = [createSearch(query, readers, findMatch)];
      return findInSlices(records, text, mayGoOn);
    }
    if (result.isComplete || result.found.length > 0) shown = result.found;
    return { found: shown ?? records, isComplete: result.isComplete };
  };

  return {
    findInSlices,
    find: (records: Records, text: string): Records => findInSlices(records, text).found,

    /**
     * The cells to highlight: the first match of each record found, as field slug and record id in one
     * string. Computed separately, because the list does not need to wait for it. Can pause too.
     */
    getMarks: (found: Records, mayGoOn?: MayGoOn): readonly string[] =>
      searches.at(-1)?.mark(found, mayGoOn) ?? [],
  };
}
