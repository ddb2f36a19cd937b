import type { Application, Field, RecordData } from '../data/types.ts';
import { resultField } from '../fields/resultField.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { firstLinked, valueAt } from './readValue.ts';
import { sortKeyOf, type SortKey } from './sortKeys.ts';
import { createViewerContext } from './viewerContext.ts';
import { partWriter } from './writeCompound.ts';

interface SortRule {
  field: string;
  direction?: string;
}

type Compare = (a: SortKey, b: SortKey) => number;

const { compare: collate } = new Intl.Collator('en', { numeric: true, sensitivity: 'variant' });

/** Sorts by the rules of a report or widget. The app sorts again what it gets: it must not miss what comes first. */
export function sortRecords(
  records: RecordData[],
  rules: unknown,
  application: Application,
  request: PlatformRequest,
): RecordData[] {
  const context = { ...createViewerContext(request), application };
  const orders = (Array.isArray(rules) ? (rules as SortRule[]) : []).flatMap(
    ({ field: address, direction }) => {
      const [slug = '', part] = address.split('.');
      const held = application.structure.find((item) => item.slug === slug);
      const nested = held?.params.nested as Field[] | undefined;
      const addressed = part ? nested?.find((item) => item.slug === part) : held;
      if (!held || !addressed) return [];
      const field = resultField(addressed);
      const { keyOf, isCollated } = sortKeyOf(field.field_type);
      const isLookup = addressed.field_type === 'lookupfield';
      const write = partWriter(held, part);
      const keys = new Map(
        records.map((record) => {
          const value = write(valueAt(record, slug, part));
          return [record, keyOf(isLookup ? firstLinked(value) : value, field, { ...context, held })];
        }),
      );
      return [{ keys, compare: createCompare(isCollated ? collate : compareCodes, direction) }];
    },
  );
  return records.toSorted((a, b) => {
    for (const { keys, compare } of orders) {
      const result = compare(keys.get(a), keys.get(b));
      if (result !== 0) return result;
    }
    return 0;
  });
}

const compareCodes = (a: string, b: string) => Number(a > b) - Number(a < b);

/** Compares records by their keys. Records without a key come last in both directions. */
function createCompare(compareTexts: (a: string, b: string) => number, direction = 'asc'): Compare {
  const sign = direction === 'desc' ? -1 : 1;
  return (a, b) => {
    if (a === b) return 0;
    if (a === undefined || b === undefined) return a === undefined ? 1 : -1;
    return (
      sign * (typeof a === 'number' && typeof b === 'number' ? a - b : compareTexts(String(a), String(b)))
    );
  };
}
