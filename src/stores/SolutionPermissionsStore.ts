import { makeAutoObservable, observable } from 'mobx';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { deepFreeze } from '@/utils/deepFreeze';

export const DEFAULT_SOLUTION_PERMISSIONS: PermissionsModel = deepFreeze({
  level: PermissionsLevel.AllMembers,
  members: [],
  owners: [],
  teams: [],
});

/** Drafts of the permissions that are edited on the permission screens. */
export class SolutionPermissionsStore {
  solutionPermissions = new Map<string, PermissionsModel>();
  /** What the drafts were made from: only what differs is the member's change. */
  openedPermissions = new Map<string, PermissionsModel>();

  constructor() {
    makeAutoObservable(
      this,
      { solutionPermissions: observable.shallow, openedPermissions: observable.shallow },
      { autoBind: true },
    );
  }

  getSolutionPermissions(solutionId: string): PermissionsModel {
    return this.solutionPermissions.get(solutionId) ?? DEFAULT_SOLUTION_PERMISSIONS;
  }

  setSolutionPermissions(solutionId: string, permissions: PermissionsModel, opened = permissions) {
    this.solutionPermissions.set(solutionId, permissions);
    this.openedPermissions.set(solutionId, opened);
  }

  /** Discards the draft: the next edit starts from the solution's own permissions. */
  clearSolutionPermissions(solutionId: string) {
    this.solutionPermissions.delete(solutionId);
    this.openedPermissions.delete(solutionId);
  }

  forgetWorkspace() {
    this.solutionPermissions.clear();
    this.openedPermissions.clear();
  }
}
