import type { RecordModel } from '@/model/records/RecordModel';
import { applyChanges, findChanges } from './listChanges';

export type Records = readonly RecordModel[];

/**
 * Caches one computed value per record, in a list parallel to the records. For the next state of the list, it
 * computes new records only; this works because changed records are replaced, never mutated. The list of
 * values is updated in place, so use it at once.
 */
export function keepBeside<T>(
  workOut: (record: RecordModel, position: number) => T,
): (records: Records) => readonly T[] {
  let before: Records = [];
  let values: T[] = [];
  return (records) => {
    if (records === before) return values;
    const changes = findChanges(before, records);
    if (changes) applyChanges(values, changes, (position) => workOut(records[position]!, position));
    else values = records.map(workOut);
    before = records;
    return values;
  };
}
