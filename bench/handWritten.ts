/*
 * Filters, sorts, searches and groups the benchmark's records with plain loops and comparisons.
 * `filterAndSort` comes first, `find` may narrow its result, and `group` splits what is left; each
 * returns new arrays and leaves its input as it was.
 */
import type { BenchRecord } from './records';

// The work of the report pipeline, hand-written for exactly these fields: a lower limit for its duration.

export const compareTitles = new Intl.Collator(undefined, { numeric: true, sensitivity: 'variant' }).compare;

const statusOrder = ['backlog', 'ready', 'in_progress', 'in_review', 'complete'];

/**
 * A status that is not in the list has the index -1 and so comes before "backlog".
 */
export function compareStatuses(a: string, b: string): number {
  return statusOrder.indexOf(a) - statusOrder.indexOf(b);
}

/**
 * An amount of exactly 100 is left out. Amounts decide only between titles that compare as equal,
 * the larger one first.
 */
export function filterAndSort(records: readonly BenchRecord[]): BenchRecord[] {
  const shown: BenchRecord[] = [];
  for (const record of records) {
    if (record.status.value !== 'backlog' && record.amount > 100) shown.push(record);
  }
  return shown.sort((a, b) => compareTitles(a.title, b.title) || b.amount - a.amount);
}

/**
 * The query must be in lower case already, as only the fields are converted. An empty query
 * matches every record.
 */
export function find(records: readonly BenchRecord[], query: string): BenchRecord[] {
  return records.filter(
    ({ title, summary, amount, status, region }) =>
      title.toLowerCase().includes(query) ||
      summary.toLowerCase().includes(query) ||
      String(amount).includes(query) ||
      status.value.toLowerCase().includes(query) ||
      region.toLowerCase().includes(query),
  );
}

/**
 * Records keep their order within a group, so the input has to be sorted beforehand.
 */
export function group(records: readonly BenchRecord[]): [string, BenchRecord[]][] {
  const groups = new Map<string, BenchRecord[]>();
  for (const record of records) {
    const members = groups.get(record.status.value);
    if (members) members.push(record);
    else groups.set(record.status.value, [record]);
  }
  return [...groups].sort(([a], [b]) => compareStatuses(a, b));
}
