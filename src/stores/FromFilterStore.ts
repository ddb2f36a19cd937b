import { makeAutoObservable, observable } from 'mobx';
import { defaultFilterSnapshot, type FilterSnapshot } from '@/model/reports/FilterSnapshot';

/**
 * What each report showed before its settings changed, so that the platform can be asked only for the
 * records that the change adds.
 */
export class FromFilterStore {
  fromFilterState = new Map<string, FilterSnapshot>();
  /** A snapshot waits for the next request of the report's records. */
  isFilterStateUpdated = new Map<string, boolean>();

  constructor() {
    makeAutoObservable(this, { fromFilterState: observable.shallow }, { autoBind: true });
  }

  getFromFilterState(reportId: string): FilterSnapshot {
    return this.fromFilterState.get(reportId) ?? defaultFilterSnapshot;
  }

  getIsFilterStateUpdated(reportId: string): boolean {
    return this.isFilterStateUpdated.get(reportId) ?? false;
  }

  setFromFilterState(reportId: string, snapshot: FilterSnapshot) {
    this.fromFilterState.set(reportId, snapshot);
  }

  setIsFilterStateUpdated(reportId: string, isUpdated: boolean) {
    this.isFilterStateUpdated.set(reportId, isUpdated);
  }

  forgetWorkspace() {
    this.fromFilterState.clear();
    this.isFilterStateUpdated.clear();
  }
}
