import type { RecordModel } from '@/model/records/RecordModel';
import { applyChanges, findChanges } from './listChanges';

export type Records = readonly RecordModel[];

/** Asked between records: returns false when the work must pause, so that the page can respond. */
export type MayGoOn = () => boolean;

const always: MayGoOn = () => true;
/** How many records to read before asking again. */
const STEP = 8;

/**
 * Caches one computed value per record, in a list parallel to the records. For the next state of the list, it
 * computes new records only; this works because changed records are replaced, never mutated. The list of
 * values is updated in place, so use it at once. After a pause it lacks the last values: call it again to go on.
 */
export function keepBeside<T>(
  workOut: (record: RecordModel, position: number) => T,
): (records: Records, mayGoOn?: MayGoOn) => readonly T[] {
  let before: Records = [];
  let values: T[] = [];
  return (records, mayGoOn = always) => {
    if (records !== before) {
      const changes = findChanges(before, records);
      if (changes) applyChanges(values, changes, (position) => workOut(records[position]!, position));
      else values = [];
      before = records;
    }
    while (values.length < records.length && mayGoOn()) {
      const end = Math.min(values.length + STEP, records.length);
      while (values.length < end) values.push(workOut(records[values.length]!, values.length));
    }
    return values;
  };
}
