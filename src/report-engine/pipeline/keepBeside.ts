import type { RecordModel } from '@/model/records/RecordModel';
import { applyChanges, findChanges } from './listChanges';

export type Records = readonly RecordModel[];

/**
 * Works out one value for each record and keeps them in a list beside the records. Given the next
 * state of the list, it works out what is new and nothing else: records are replaced when they change.
 * The list of values is brought up to date in place, so use it at once.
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
