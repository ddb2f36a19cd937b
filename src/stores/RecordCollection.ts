import { computed, makeObservable, observable } from 'mobx';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';

/**
 * The records of one application, in insertion order. Each change replaces the list, which is cheap even for many
 * records, whereas an observable map with an entry per record is slow.
 */
export class RecordCollection {
  all: readonly RecordModel[] = [];
  private positions = new Map<string, number>();
  private deletedCount = 0;

  constructor(records: readonly RecordModel[]) {
    makeObservable(this, { all: observable.ref, available: computed });
    this.put(records);
  }

  /** The records that are not in the trash. */
  get available(): readonly RecordModel[] {
    const { all } = this;
    return this.deletedCount ? all.filter((record) => !isRecordDeleted(record)) : all;
  }

  get(id: string): RecordModel | undefined {
    // Read `all` first, so that observers of a missing record are notified when it is added.
    const { all } = this;
    const position = this.positions.get(id);
    return position === undefined ? undefined : all[position];
  }

  /** Replaces records with the same id and appends the others. */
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
