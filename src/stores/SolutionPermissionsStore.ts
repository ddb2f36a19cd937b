import { makeAutoObservable, observable } from 'mobx';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';

/** Drafts of the permissions that are edited on the permission screens. */
export class SolutionPermissionsStore {
  solutionPermissions = new Map<string, PermissionsModel>();

  constructor() {
    makeAutoObservable(this, { solutionPermissions: observable.shallow }, { autoBind: true });
  }

  setSolutionPermissions(solutionId: string, permissions: PermissionsModel) {
    this.solutionPermissions.set(solutionId, permissions);
  }

  /** Discards the draft: the next edit starts from the solution's own permissions. */
  clearSolutionPermissions(solutionId: string) {
    this.solutionPermissions.delete(solutionId);
  }

  forgetWorkspace() {
    this.solutionPermissions.clear();
  }
}
