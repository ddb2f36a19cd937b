import { computed, makeAutoObservable, observable } from 'mobx';
import type { MemberModel, UserData } from '@/model/people/MemberModel';
import { MemberRole } from '@/model/people/MemberRole';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import type { TeamModel } from '@/model/people/TeamModel';

/** The profile as the server sent it, prepared for editing. */
export type UserProfileInformation = Record<string, unknown>;

/** Which picker of the invitation sheet is open. */
export type InviteMemberKind = 'role' | 'type';

/** The people of the workspace. */
export class MemberStore {
  members: MemberModel[] = [];
  teams: TeamModel[] = [];
  currentMemberId = '';
  selectedMemberId = '';
  onlineMemberIds: string[] = [];
  user: UserData | undefined = undefined;
  currentUserProfileInformation: UserProfileInformation | undefined = undefined;
  isEditUserProfileInformation = true;
  isEditAccountInformation = false;
  /** Flips whenever the profile picture changes; whoever shows it loads it again. */
  updateUserProfileImageStatus = false;
  /** Counts the teams created; the screens that list teams set it back to 0. */
  onTeamAddListener = 0;
  currentInviteMemberType: InviteMemberKind = 'role';
  isMembersFetching = false;

  constructor() {
    makeAutoObservable(
      this,
      {
        members: observable.shallow,
        // Kept outside of observers too: sorting and filtering ask for members once per record.
        membersById: computed({ keepAlive: true }),
        teams: observable.shallow,
        onlineMemberIds: observable.shallow,
        user: observable.ref,
        currentUserProfileInformation: observable.ref,
      },
      { autoBind: true },
    );
  }

  /** Members by id, for look-ups in lists and cells. */
  get membersById(): ReadonlyMap<string, MemberModel> {
    return new Map(this.members.map((member) => [member.id, member]));
  }

  get currentMember(): MemberModel | undefined {
    return this.membersById.get(this.currentMemberId);
  }

  /** The signed-in member's role; without one, everybody counts as an ordinary member. */
  get memberRole(): number {
    return Number(this.currentMember?.role) || MemberRole.generalAccess;
  }

  get activeAndInvitedMembers(): MemberModel[] {
    return this.members.filter(
      ({ status }) => status?.value === MemberStatuses.active || status?.value === MemberStatuses.invited,
    );
  }

  setMembers(members: MemberModel[], profile?: Pick<UserData, 'fileSecurity'> | null) {
    this.members = profile
      ? members.map((member) => withFileSecurity(member, profile.fileSecurity))
      : members;
  }

  updateMembers(changes: (Partial<MemberModel> & { id: string })[]) {
    const changesById = new Map(changes.map((change) => [change.id, change]));
    if (!changes.some(({ id }) => this.membersById.has(id))) return;
    this.members = this.members.map((member) => {
      const change = changesById.get(member.id);
      return change ? { ...member, ...change } : member;
    });
  }

  setTeams(teams: TeamModel[]) {
    this.teams = teams.filter((team) => !team.deleted_date?.date);
  }

  addTeam(team: TeamModel) {
    this.teams = [...this.teams, team];
  }

  setCurrentMemberId(id: string) {
    this.currentMemberId = id;
  }

  setSelectedMemberId(id: string) {
    this.selectedMemberId = id;
  }

  updateOnlineMemberIds(ids: string[]) {
    this.onlineMemberIds = ids;
  }

  setUser(user: UserData | undefined) {
    this.user = user;
  }

  updateCurrentUserProfileInformation(information: UserProfileInformation | undefined) {
    this.currentUserProfileInformation = information;
  }

  onEditUserProfileInformation(isEditing: boolean) {
    this.isEditUserProfileInformation = isEditing;
  }

  onEditAccountInformation(isEditing: boolean) {
    this.isEditAccountInformation = isEditing;
  }

  updateUserImage() {
    this.updateUserProfileImageStatus = !this.updateUserProfileImageStatus;
  }

  setCurrentInviteMemberType(kind: InviteMemberKind) {
    this.currentInviteMemberType = kind;
  }

  triggerTeamAddListener() {
    this.onTeamAddListener += 1;
  }

  resetTeamAddListener() {
    this.onTeamAddListener = 0;
  }

  setFetchingMembers(isFetching: boolean) {
    this.isMembersFetching = isFetching;
  }

  /** Forgets the people of a workspace that is left; the signed-in user stays. */
  forgetWorkspace() {
    this.members = [];
    this.teams = [];
    this.currentMemberId = '';
    this.selectedMemberId = '';
    this.onlineMemberIds = [];
  }
}

/** A copy of the member whose files can be read with the signed-in user's file security. */
export function withFileSecurity(
  member: MemberModel,
  fileSecurity: MemberModel['fileSecurity'],
): MemberModel {
  return {
    ...member,
    fileSecurity,
    profileImage: (member.profileImage ?? []).map((image) => ({ ...image, security: fileSecurity })),
  };
}
