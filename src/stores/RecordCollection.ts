import { computed, makeObservable, observable } from 'mobx';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';

/**
 * The records of one application, in the order in which their ids first came. A change makes a new list,
 * which costs little even for many records; observing every entry of a map by itself costs a lot.
 */
export class RecordCollection {
  all: readonly RecordModel[] = [];
  private positions = new Map<string, number>();
  private deletedCount = 0;

  constructor(records: readonly RecordModel[]) {
    makeObservable(this, { all: observable.ref, available: computed });
    this.put(records);
  }

  /** Those that are not in the trash. */
  get available(): readonly RecordModel[] {
    const { all } = this;
    return this.deletedCount ? all.filter((record) => !isRecordDeleted(record)) : all;
  }

  get(id: string): RecordModel | undefined {
    // Read first, so that whoever observes a missing record learns of its coming.
    const { all } = this;
    const position = this.positions.get(id);
    return position === undefined ? undefined : all[position];
  }

  /** Each record takes the place of the one with its id, or the last place. */
  put(records: readonly RecordModel[]) {
    if (records.length === 0) return;
    const all = [...this.all];
    for (const record of records) {
      const position = this.positions.get(record.id) ?? all.length;
      const held = all[position];
      this.deletedCount += Number(isRecordDeleted(record)) - Number(held ? isRecordDeleted(held) : false);
      this.positions.set(record.id, position);
      all[position] = record;
    }
    this.all = all;
  }

  remove(id: string) {
    if (!this.positions.has(id)) return;
    const others = this.all.filter((record) => record.id !== id);
    this.all = [];
    this.positions.clear();
    this.deletedCount = 0;
    this.put(others);
  }
}
