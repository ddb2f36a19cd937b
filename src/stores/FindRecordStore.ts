import { makeAutoObservable } from 'mobx';

/** The search bar ("find") of each report. */
export class FindRecordStore {
  findQuery = new Map<string, string>();
  isFindOpened = new Map<string, boolean>();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  getFindQuery(reportId: string): string {
    return this.findQuery.get(reportId) ?? '';
  }

  getIsFindOpened(reportId: string): boolean {
    return this.isFindOpened.get(reportId) ?? false;
  }

  setFindQuery(reportId: string, text: string) {
    this.findQuery.set(reportId, text);
  }

  clearFindQuery(reportId: string) {
    this.findQuery.delete(reportId);
  }

  /** Clears the search texts of all reports. */
  resetFindQuery() {
    this.findQuery.clear();
  }

  setIsFindOpened(reportId: string, isOpened: boolean) {
    this.isFindOpened.set(reportId, isOpened);
  }

  /** Closes the search bars of all reports. */
  clearIsFindOpened() {
    this.isFindOpened.clear();
  }

  forgetWorkspace() {
    this.resetFindQuery();
    this.clearIsFindOpened();
  }
}
