import type { Application, Choice, Field, RecordData } from '../data/types.ts';
import { valueAt } from './values.ts';

interface SortRule {
  field: string;
  direction?: string;
}

type SortKey = string | number | undefined;

/** Sorts records by the rules of a report or widget, as the app does; those without a value come last. */
export function sortRecords(records: RecordData[], rules: unknown, { structure }: Application): RecordData[] {
  const orders = (Array.isArray(rules) ? (rules as SortRule[]) : []).flatMap(
    ({ field: address, direction }) => {
      const [slug = '', part] = address.split('.');
      const field = structure.find((item) => item.slug === slug);
      if (!field) return [];
      const keys = new Map(records.map((record) => [record, sortKey(field, valueAt(record, slug, part))]));
      return [{ keys, sign: direction === 'desc' ? -1 : 1 }];
    },
  );
  return records.toSorted((a, b) => {
    for (const { keys, sign } of orders) {
      const result = compareKeys(keys.get(a), keys.get(b), sign);
      if (result !== 0) return result;
    }
    return 0;
  });
}

function compareKeys(a: SortKey, b: SortKey, sign: number) {
  if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined);
  if (typeof a === 'number' && typeof b === 'number') return sign * (a - b);
  return sign * String(a).localeCompare(String(b), 'en', { numeric: true });
}

function sortKey(field: Field, stored: unknown): SortKey {
  const value = Array.isArray(stored) ? stored.flat(Infinity)[0] : stored;
  const { value: chosen, from_date, to_date, date, on } = (value ?? {}) as { [key: string]: unknown };
  const choices = (field.params.choices ?? []) as Choice[];
  const place = choices.findIndex((choice) => choice.value === (chosen ?? value));
  if (place !== -1) return place;
  if (typeof value === 'boolean') return Number(value);
  if (typeof value === 'number') return value;
  const day = (from_date ?? to_date) as { date?: unknown } | undefined;
  const text = typeof value === 'string' ? value : String(day?.date ?? date ?? on ?? '');
  if (text === '') return undefined;
  return Number.isNaN(Number(text)) ? text : Number(text);
}
