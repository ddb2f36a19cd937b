import { makeAutoObservable, observable } from 'mobx';
import type { PermissionsModel } from '@/model/PermissionsModel';
import { PermissionsLevel } from '@/model/PermissionsLevel';
import { deepFreeze } from '@/utils/deepFreeze';

const DEFAULT_SOLUTION_PERMISSIONS: PermissionsModel = deepFreeze({
  level: PermissionsLevel.AllMembers,
  members: [],
  owners: [],
  teams: [],
});

/** The permissions that the solution permission screens are editing. */
export class SolutionPermissionsStore {
  solutionPermissions = new Map<string, PermissionsModel>();

  constructor() {
    makeAutoObservable(this, { solutionPermissions: observable.shallow }, { autoBind: true });
  }

  getSolutionPermissions(solutionId: string): PermissionsModel {
    return this.solutionPermissions.get(solutionId) ?? DEFAULT_SOLUTION_PERMISSIONS;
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
