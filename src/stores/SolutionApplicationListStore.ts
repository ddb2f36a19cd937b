/*
 * Holds a list of application items per solution and derives the visible and the hidden ones from
 * it, both unsorted and sorted. Reads go through appList, which gives an empty list for an unknown
 * solution. Changes store a new array in the dictionary, because the arrays are held by reference
 * and a change inside one would not be noticed.
 */
import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { AppListItemModel } from '@/api/appListValidations';
import { sortBy } from '@/utils/sortBy';

/**
 * Shared by all solutions without a list, so that repeated reads return the same reference.
 */
const noApplications: AppListItemModel[] = [];

/** The id, name and order of each open solution's applications, for its tab bar. */
export class SolutionApplicationListStore {
  dictionary = new Map<string, AppListItemModel[]>();

  /**
   * Cached per solution id while observed, so a change in one solution's list does not recompute
   * that of another.
   */
  activeAppList = computedFn((solutionId: string) => this.appList(solutionId).filter((item) => !item.hidden));

  hiddenAppList = computedFn((solutionId: string) => this.appList(solutionId).filter((item) => item.hidden));

  orderedAppList = computedFn((solutionId: string) =>
    sortBy(this.activeAppList(solutionId), (item) => item.order),
  );

  /**
   * Lower case makes the sorting ignore case; an item without a name is sorted by undefined.
   */
  orderedHiddenAppList = computedFn((solutionId: string) =>
    sortBy(this.hiddenAppList(solutionId), (item) => item.name?.toLowerCase()),
  );

  constructor() {
    // The computedFn fields are excluded because they are already reactive.
    makeAutoObservable(
      this,
      {
        dictionary: observable.shallow,
        activeAppList: false,
        hiddenAppList: false,
        orderedAppList: false,
        orderedHiddenAppList: false,
      },
      { autoBind: true },
    );
  }

  appList(solutionId: string): AppListItemModel[] {
    return this.dictionary.get(solutionId) ?? noApplications;
  }

  getAppList(solutionId: string): AppListItemModel[] {
    return this.appList(solutionId);
  }

  getIndexApp(solutionId: string, applicationId: string): number {
    return this.appList(solutionId).findIndex((item) => item.id === applicationId);
  }

  setAppList(solutionId: string, items: AppListItemModel[]) {
    this.dictionary.set(solutionId, items);
  }

  clearAppList(solutionId: string) {
    this.dictionary.delete(solutionId);
  }

  addApp(solutionId: string, item: AppListItemModel) {
    // An item that is already listed keeps its data and position; updateApp changes it.
    if (this.getIndexApp(solutionId, item.id) !== -1) return;
    this.dictionary.set(solutionId, [...this.appList(solutionId), item]);
  }

  updateApp(solutionId: string, changes: Partial<AppListItemModel> & { id: string }) {
    const index = this.getIndexApp(solutionId, changes.id);
    const items = this.appList(solutionId);
    const item = items[index];
    // The check matters because with(-1) would replace the last item instead of failing when the
    // id is not found.
    if (item) this.dictionary.set(solutionId, items.with(index, { ...item, ...changes }));
  }

  deleteApp(solutionId: string, applicationId: string) {
    // Returning here avoids storing an empty list for a solution that has none.
    if (this.getIndexApp(solutionId, applicationId) === -1) return;
    this.dictionary.set(
      solutionId,
      this.appList(solutionId).filter((item) => item.id !== applicationId),
    );
  }

  forgetWorkspace() {
    this.dictionary.clear();
  }
}
