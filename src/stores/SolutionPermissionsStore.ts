import { makeAutoObservable, observable } from 'mobx';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';

/** The permissions that the solution permission screens are editing. */
export class SolutionPermissionsStore {
  solutionPermissions = new Map<string, PermissionsModel>();

  constructor() {
    makeAutoObservable(this, { solutionPermissions: observable.shallow }, { autoBind: true });
  }

  setSolutionPermissions(solutionId: string, permissions: PermissionsModel) {
    this.solutionPermissions.set(solutionId, permissions);
  }

  /** The next edit starts from what the solution itself has. */
  clearSolutionPermissions(solutionId: string) {
    this.solutionPermissions.delete(solutionId);
  }

  forgetWorkspace() {
    this.solutionPermissions.clear();
  }
}
