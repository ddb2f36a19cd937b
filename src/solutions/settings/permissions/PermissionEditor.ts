import { makeAutoObservable, observable } from 'mobx';
import { SolutionService } from '@/api/SolutionService';
import type { MemberModel } from '@/model/people/MemberModel';
import { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionEntryModel, PermissionsModel } from '@/model/solutions/PermissionsModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { filterMap } from '@/utils/lists';

/** The sheets above the permission sheet. */
export type PermissionSheet =
  | 'levels'
  | 'managers'
  | 'addManagers'
  | 'teams'
  | 'addTeams'
  | 'advanced'
  | 'addEntities'
  | 'accessOfAdded'
  | 'entity'
  | 'accessOfEntity';

type EntityKind = 'member' | 'team';
type Lists = Pick<PermissionsModel, 'teams' | 'members'>;

/**
 * The state of a solution's permission sheet and the sheets above it, from opening to closing.
 *
 * The level and the managers are changed in the stored solution immediately (optimistic update), and rolled
 * back unless they are saved. Teams and members are collected in the permission store and stay there until
 * they are saved.
 */
export class PermissionEditor {
  /** The open sheets, the topmost last. They reopen when a profile that was opened from them is closed. */
  sheets: PermissionSheet[] = [];
  managerIds: string[] = [];
  entries: Lists = { teams: [], members: [] };
  /** The selected ids in the open picker, in the order of selection. */
  pickedIds: string[] = [];
  /** The selected access level. */
  access: PermissionAccess = PermissionAccess.full_access;
  /** The id of the team or member in the preview. */
  entityId = '';
  entityKind: EntityKind = 'member';
  entityAccess: PermissionAccess = PermissionAccess.full_access;

  private readonly solutionId: string;
  private former: PermissionsModel;
  /** The last permissions that this editor wrote to the solution without saving them. */
  private unsaved: PermissionsModel | undefined;

  constructor(solutionId: string) {
    this.solutionId = solutionId;
    this.former = this.permissions;
    makeAutoObservable<this, 'solutionId' | 'former' | 'unsaved'>(
      this,
      {
        solutionId: false,
        former: false,
        unsaved: false,
        sheets: observable.ref,
        managerIds: observable.ref,
        entries: observable.ref,
        pickedIds: observable.ref,
      },
      { autoBind: true },
    );
  }

  get permissions(): PermissionsModel {
    return getStores().solutionListStore.currentSolution(this.solutionId).permissions;
  }

  /** The teams and members with access, including those that no longer exist in the workspace. */
  get workingEntries(): Lists {
    const { solutionPermissions } = getStores().solutionPermissionsStore;
    const { teams = [], members = [] } = solutionPermissions.get(this.solutionId) ?? this.permissions;
    return { teams, members };
  }

  get managers(): MemberModel[] {
    return this.findMembers(this.permissions.owners);
  }

  get editedManagers(): MemberModel[] {
    return this.findMembers(this.managerIds);
  }

  isOpen(sheet: PermissionSheet): boolean {
    return this.sheets.includes(sheet);
  }

  open(sheet: PermissionSheet) {
    this.sheets = [...this.sheets, sheet];
  }

  /** Closes the sheet and all sheets above it. */
  close(sheet: PermissionSheet) {
    const index = this.sheets.indexOf(sheet);
    if (index >= 0) this.sheets = this.sheets.slice(0, index);
  }

  chooseLevel(level: PermissionsLevel) {
    const { currentMemberId } = getStores().memberStore;
    const own = { owners: [currentMemberId], private_to: currentMemberId };
    this.write({ ...this.permissions, level, ...(level === PermissionsLevel.PrivateToMe && own) });
    this.close('levels');
  }

  openManagers() {
    this.managerIds = this.managers.map(({ id }) => id);
    this.open('managers');
  }

  removeManager(id: string) {
    this.managerIds = this.managerIds.filter((managerId) => managerId !== id);
  }

  confirmManagers() {
    this.write({ ...this.permissions, owners: this.managerIds });
    this.close('managers');
  }

  /** Opens the sheet with the teams, or that with teams and members. */
  openEntries(sheet: 'teams' | 'advanced') {
    const { teams } = getStores().memberStore;
    const teamIds = new Set(teams.map(({ id }) => id));
    const memberIds = new Set(this.members.map(({ id }) => id));
    const { workingEntries } = this;
    this.entries = {
      teams: workingEntries.teams.filter(({ entity }) => teamIds.has(entity)),
      members: workingEntries.members.filter(({ entity }) => memberIds.has(entity)),
    };
    this.open(sheet);
  }

  confirmTeams() {
    this.keep({ teams: this.entries.teams });
    this.close('teams');
  }

  confirmEntries() {
    this.keep(this.entries);
    this.close('advanced');
  }

  /** Discards all unsaved changes to teams and members, including confirmed ones. */
  discardEntries() {
    getStores().solutionPermissionsStore.clearSolutionPermissions(this.solutionId);
    this.close('advanced');
  }

  openPicker(sheet: 'addManagers' | 'addTeams' | 'addEntities') {
    this.pickedIds = [];
    this.access = PermissionAccess.full_access;
    this.open(sheet);
  }

  togglePicked(id: string) {
    this.pickedIds = this.pickedIds.includes(id)
      ? this.pickedIds.filter((pickedId) => pickedId !== id)
      : [...this.pickedIds, id];
  }

  addManagers() {
    const picked = this.members.filter(({ id }) => this.pickedIds.includes(id));
    this.managerIds = [...this.managerIds, ...picked.map(({ id }) => id)];
    this.close('addManagers');
  }

  /** Gives the selected teams and members the selected access level. */
  addEntities(picker: 'addTeams' | 'addEntities') {
    const teamIds = new Set(getStores().memberStore.teams.map(({ id }) => id));
    const picked = this.pickedIds.map((entity) => ({ entity, access: this.access }));
    const { teams, members } = this.entries;
    this.entries = {
      teams: [...teams, ...picked.filter(({ entity }) => teamIds.has(entity))],
      members: [...members, ...picked.filter(({ entity }) => !teamIds.has(entity))],
    };
    this.close(picker);
  }

  openEntity(kind: EntityKind, { entity, access }: PermissionEntryModel) {
    this.entityId = entity;
    this.entityKind = kind;
    this.entityAccess = access;
    this.open('entity');
  }

  /** Preselects the current access level of the open team or member. */
  openEntityAccess() {
    this.access = this.entityAccess;
    this.open('accessOfEntity');
  }

  markAccess(access: PermissionAccess) {
    this.access = access;
  }

  chooseEntityAccess() {
    this.entityAccess = this.access;
    this.close('accessOfEntity');
  }

  confirmEntity() {
    const access = this.entityAccess;
    this.changeEntries((entries) =>
      entries.map((entry) => (entry.entity === this.entityId ? { ...entry, access } : entry)),
    );
    this.close('entity');
  }

  removeEntity() {
    this.changeEntries((entries) => entries.filter(({ entity }) => entity !== this.entityId));
    this.close('entity');
  }

  removeTeam(id: string) {
    this.entries = { ...this.entries, teams: this.entries.teams.filter(({ entity }) => entity !== id) };
  }

  async save(): Promise<void> {
    const { solutionId, former } = this;
    const { solutionListStore, solutionPermissionsStore } = getStores();
    const kept = solutionPermissionsStore.solutionPermissions.get(solutionId);
    const permissions = { ...this.permissions, ...this.workingEntries };
    solutionListStore.updateSolution(solutionId, 'permissions', permissions);
    this.former = permissions;
    this.unsaved = undefined;
    try {
      await SolutionService.updatePermission(permissions, solutionId);
      // Clear the working copy, so that the next save does not undo changes that others make from now on.
      if (kept && solutionPermissionsStore.solutionPermissions.get(solutionId) === kept) {
        solutionPermissionsStore.clearSolutionPermissions(solutionId);
      }
    } catch (error) {
      void ErrorReportingService.captureException(error, { solutionId });
      if (this.permissions === permissions) {
        solutionListStore.updateSolution(solutionId, 'permissions', former);
      }
    }
  }

  /** Rolls back unsaved changes, unless the platform has sent other permissions in the meantime. */
  leave() {
    if (!this.unsaved || this.permissions !== this.unsaved) return;
    this.unsaved = undefined;
    getStores().solutionListStore.updateSolution(this.solutionId, 'permissions', this.former);
  }

  private get members(): MemberModel[] {
    return getStores().memberStore.activeAndInvitedMembers;
  }

  private findMembers(ids: readonly string[] = []): MemberModel[] {
    const members = new Map(this.members.map((member) => [member.id, member]));
    return filterMap(ids, (id) => members.get(id));
  }

  private changeEntries(change: (entries: PermissionEntryModel[]) => PermissionEntryModel[]) {
    const key = this.entityKind === 'team' ? 'teams' : 'members';
    this.entries = { ...this.entries, [key]: change(this.entries[key]) };
  }

  private keep(entries: Partial<Lists>) {
    getStores().solutionPermissionsStore.setSolutionPermissions(this.solutionId, {
      ...this.permissions,
      ...this.workingEntries,
      ...entries,
    });
  }

  private write(permissions: PermissionsModel) {
    this.unsaved = permissions;
    getStores().solutionListStore.updateSolution(this.solutionId, 'permissions', permissions);
  }
}
