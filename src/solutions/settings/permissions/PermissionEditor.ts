import { makeAutoObservable, observable } from 'mobx';
import type { MemberModel } from '@/model/people/MemberModel';
import { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionEntryModel, PermissionsModel } from '@/model/solutions/PermissionsModel';
import { type Change, changeStored, isUncertain } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { filterMap, isEqual, mergeLists } from '@/utils/lists';
import { sharedSolution } from '../sharedSolution';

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

const mergeEntries = (...lists: [PermissionEntryModel[], PermissionEntryModel[], PermissionEntryModel[]]) =>
  mergeLists(...lists, ({ entity }) => entity);

/** Whether these are the permissions that "Private to me" of this member sets. */
function isPrivateToMe({ level, owners, private_to: owner }: PermissionsModel): boolean {
  const { currentMemberId } = getStores().memberStore;
  return level === PermissionsLevel.PrivateToMe && owner === currentMemberId && isEqual(owners, [owner]);
}

/**
 * The state of a solution's permission sheet and the sheets above it, from opening to closing.
 *
 * What is confirmed in the sheets above is not stored before "Done" in the permission sheet. Until then the level and
 * the managers are kept here, and dropped with the sheet; teams and members are kept in the permission store, until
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
  /** What the sheet with the managers, or that with the entries, would have listed without unsaved changes. */
  private opened: PermissionsModel;
  private chosenLevel: PermissionsLevel | undefined = undefined;
  private confirmedManagers: { opened: string[]; edited: string[] } | undefined = undefined;
  /** The managers before "Private to me" was saved. The platform may have stored that although its answer was lost. */
  private replacedManagers: string[] | undefined = undefined;

  constructor(solutionId: string) {
    this.solutionId = solutionId;
    this.opened = this.getListed(this.stored);
    makeAutoObservable<this, 'solutionId' | 'opened' | 'confirmedManagers' | 'replacedManagers'>(
      this,
      {
        solutionId: false,
        opened: false,
        confirmedManagers: observable.ref,
        replacedManagers: false,
        sheets: observable.ref,
        managerIds: observable.ref,
        entries: observable.ref,
        pickedIds: observable.ref,
      },
      { autoBind: true },
    );
  }

  /** The solution's permissions with what was confirmed and is not saved yet. */
  get permissions(): PermissionsModel {
    return this.change(this.stored);
  }

  get hasChanges(): boolean {
    return !isEqual(this.permissions, this.stored);
  }

  get managers(): MemberModel[] {
    return this.findMembers(this.permissions.owners);
  }

  get editedManagers(): MemberModel[] {
    return this.findMembers(this.managerIds);
  }

  /** Whether the open sheet with the managers, or that with the entries, has changes that are not confirmed. */
  get hasUnconfirmed(): boolean {
    const { owners, teams, members } = this.getListed(this.permissions);
    if (this.isOpen('managers')) return !isEqual(this.managerIds, owners);
    if (!this.isOpen('teams') && !this.isOpen('advanced')) return false;
    return !isEqual(this.entries.teams, teams) || !isEqual(this.entries.members, members);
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
    const isChange = level !== this.stored.level || level === PermissionsLevel.PrivateToMe;
    this.chosenLevel = isChange ? level : undefined;
    this.close('levels');
  }

  openManagers() {
    this.opened = this.getListed(this.withReplaced(this.stored));
    this.managerIds = this.getListed(this.permissions).owners;
    this.open('managers');
  }

  removeManager(id: string) {
    this.managerIds = this.managerIds.filter((managerId) => managerId !== id);
  }

  confirmManagers() {
    // While "Private to me" is chosen, the list only has the member, and cannot be changed.
    if (this.chosenLevel !== PermissionsLevel.PrivateToMe) {
      this.confirmedManagers = { opened: this.opened.owners, edited: this.managerIds };
    }
    this.close('managers');
  }

  /** Opens the sheet with the teams, or that with teams and members. */
  openEntries(sheet: 'teams' | 'advanced') {
    this.opened = this.getListed(this.stored);
    this.entries = this.getListed(this.permissions);
    this.open(sheet);
  }

  confirmEntries(sheet: 'teams' | 'advanced') {
    getStores().solutionPermissionsStore.setSolutionPermissions(
      this.solutionId,
      { ...this.permissions, ...this.entries },
      this.opened,
    );
    this.close(sheet);
  }

  /**
   * Closes the sheet with teams and members. If something was changed in it, this discards all unsaved changes to them,
   * including confirmed ones.
   */
  discardEntries() {
    if (this.hasUnconfirmed) this.forgetEntries();
    this.close('advanced');
  }

  /** Discards the confirmed teams and members, which otherwise outlast the sheet. */
  forgetEntries() {
    getStores().solutionPermissionsStore.clearSolutionPermissions(this.solutionId);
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
    // Others may have deleted some since they were selected.
    const addedFrom = (listed: readonly { id: string }[]) => {
      const ids = new Set(listed.map(({ id }) => id));
      return this.pickedIds.filter((id) => ids.has(id)).map((entity) => ({ entity, access: this.access }));
    };
    const { teams, members } = this.entries;
    this.entries = {
      teams: [...teams, ...addedFrom(getStores().memberStore.teams)],
      members: [...members, ...addedFrom(this.members)],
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

  /** Rejects when it fails; then everything that was confirmed is kept. */
  async save(): Promise<void> {
    const { solutionId, change } = this;
    const solution = sharedSolution(solutionId, 'permissions');
    if (this.hasChanges || isUncertain(solution)) {
      await changeStored(solution, (stored) => {
        if (!isPrivateToMe(stored.permissions)) this.replacedManagers = stored.permissions.owners;
        return { ...stored, permissions: change(stored.permissions) };
      });
    }
    this.forgetEntries();
  }

  private get stored(): PermissionsModel {
    return getStores().solutionListStore.currentSolution(this.solutionId).permissions;
  }

  /** Applies what was confirmed. */
  private get change(): Change<PermissionsModel> {
    const { chosenLevel, confirmedManagers, solutionId } = this;
    const { memberStore, solutionPermissionsStore } = getStores();
    const { currentMemberId } = memberStore;
    const edited = solutionPermissionsStore.solutionPermissions.get(solutionId);
    const opened = solutionPermissionsStore.openedPermissions.get(solutionId);
    return (stored) => {
      const changed = this.withReplaced(stored);
      if (confirmedManagers) {
        const { opened: before, edited: left } = confirmedManagers;
        const owners = mergeLists(before, left, changed.owners, (id) => id);
        // Two members may each have removed those whom the other has left.
        changed.owners = owners.length > 0 ? owners : left;
      }
      if (edited && opened) {
        changed.teams = mergeEntries(opened.teams, edited.teams, stored.teams);
        changed.members = mergeEntries(opened.members, edited.members, stored.members);
      }
      if (chosenLevel) changed.level = chosenLevel;
      // The other managers stay until this is saved: it may have been chosen by mistake.
      if (chosenLevel === PermissionsLevel.PrivateToMe) {
        changed.owners = [currentMemberId];
        changed.private_to = currentMemberId;
      }
      return changed;
    };
  }

  /** A copy with the managers from before "Private to me" was saved: choosing another level afterwards must not remove them. */
  private withReplaced(stored: PermissionsModel): PermissionsModel {
    const owners = isPrivateToMe(stored) ? this.replacedManagers : undefined;
    return { ...stored, owners: owners ?? stored.owners };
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

  /**
   * What the sheets list: members and teams that this device knows. Others are asked for and left alone: they may have
   * joined since.
   */
  private getListed(permissions: PermissionsModel): PermissionsModel {
    const { membersById, teamsById } = getStores().memberStore;
    const listed = new Set(this.members);
    const isListed = (id: string) => listed.has(membersById.get(id)!);
    return {
      ...permissions,
      owners: permissions.owners.filter(isListed),
      teams: permissions.teams.filter(({ entity }) => teamsById.has(entity)),
      members: permissions.members.filter(({ entity }) => isListed(entity)),
    };
  }
}
