import { makeAutoObservable, observable } from 'mobx';
import { defaultFilterSnapshot, type FilterSnapshot } from '@/model/reports/FilterSnapshot';

/**
 * A snapshot of each report's filter, fields and sort before they were changed, so that only the additional records
 * need to be requested.
 */
export class FromFilterStore {
  fromFilterState = new Map<string, FilterSnapshot>();
  /** Whether a report has a snapshot that the next request for its records will use. */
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
