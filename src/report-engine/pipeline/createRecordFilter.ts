import type { RecordModel } from '@/model/records/RecordModel';
import type { Records } from './keepBeside';
import { findChanges } from './listChanges';

export type RecordTest = (record: RecordModel) => boolean;

/** An incremental filter: for the next state of the list, it tests only new records. */
export function createRecordFilter(
  test: (record: RecordModel, position: number) => boolean,
): (records: Records) => Records {
  let before: Records = [];
  let results: boolean[] = [];
  let passing: RecordModel[] = [];
  return (records) => {
    if (records === before) return passing;
    const changes = findChanges(before, records);
    passing = changes ? passing.slice() : [];
    if (changes) {
      for (const position of changes.removed.toReversed()) {
        if (results[position]) passing.splice(countPassing(results, position), 1);
        results.splice(position, 1);
      }
      for (const position of changes.added) {
        const record = records[position]!;
        const passes = test(record, position);
        if (passes) passing.splice(countPassing(results, position), 0, record);
        results.splice(position, 0, passes);
      }
    } else {
      results = records.map((record, position) => {
        const passes = test(record, position);
        if (passes) passing.push(record);
        return passes;
      });
    }
    before = records;
    return passing;
  };
}

function countPassing(results: readonly boolean[], end: number): number {
  let count = 0;
  for (let position = 0; position < end; position++) if (results[position]) count++;
  return count;
}
