import { computed, makeAutoObservable, observable } from 'mobx';
import type { MemberModel, UserData } from '@/model/people/MemberModel';
import { MemberRole } from '@/model/people/MemberRole';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import type { TeamModel } from '@/model/people/TeamModel';
import { isEqual } from '@/utils/lists';
import { AskingMap } from './AskingMap';
import { askFor } from './missing';

/** The profile as the API returns it, prepared for editing. */
export type UserProfileInformation = Record<string, unknown>;

/** The workspace's members and teams, and the signed-in user's profile. */
export class MemberStore {
  members: MemberModel[] = [];
  teams: TeamModel[] = [];
  currentMemberId = '';
  selectedMemberId = '';
  onlineMemberIds: ReadonlySet<string> = new Set();
  user: UserData | undefined = undefined;
  currentUserProfileInformation: UserProfileInformation | undefined = undefined;
  /** Toggled when the profile picture changes, so that avatars reload it. */
  updateUserProfileImageStatus = false;
  isMembersFetching = false;

  constructor() {
    makeAutoObservable(
      this,
      {
        members: observable.shallow,
        // keepAlive: sorting and filtering look up a member for each record, outside of observers too.
        membersById: computed({ keepAlive: true }),
        teams: observable.shallow,
        teamsById: computed({ keepAlive: true }),
        onlineMemberIds: observable.ref,
        user: observable.ref,
        currentUserProfileInformation: observable.ref,
      },
      { autoBind: true },
    );
  }

  /** Members by id, for fast lookups in lists and cells. Who is missing has joined since, and is asked for. */
  get membersById(): AskingMap<MemberModel> {
    return new AskingMap(
      this.members.map((member) => [member.id, member]),
      (id) => askFor('member', id),
    );
  }

  /** The same for teams. */
  get teamsById(): AskingMap<TeamModel> {
    return new AskingMap(
      this.teams.map((team) => [team.id, team]),
      (id) => askFor('team', id),
    );
  }

  get currentMember(): MemberModel | undefined {
    return this.membersById.get(this.currentMemberId);
  }

  /** The signed-in member's role; general access when it is unknown. */
  get memberRole(): number {
    return Number(this.currentMember?.role) || MemberRole.generalAccess;
  }

  get activeAndInvitedMembers(): MemberModel[] {
    return this.members.filter(
      ({ status }) => status?.value === MemberStatuses.active || status?.value === MemberStatuses.invited,
    );
  }

  setMembers(members: MemberModel[], profile?: Pick<UserData, 'fileSecurity'> | null) {
    const loaded = profile
      ? members.map((member) => withFileSecurity(member, profile.fileSecurity))
      : members;
    // They are often loaded again: only a change is to re-render.
    if (!isEqual(this.members, loaded)) this.members = loaded;
  }

  updateMembers(changes: (Partial<MemberModel> & { id: string })[]) {
    const changesById = new Map(changes.map((change) => [change.id, change]));
    if (!this.members.some(({ id }) => changesById.has(id))) return;
    this.members = this.members.map((member) => {
      const change = changesById.get(member.id);
      return change ? { ...member, ...change } : member;
    });
  }

  setTeams(teams: TeamModel[]) {
    this.teams = teams.filter((team) => !team.deleted_date?.date);
  }

  addTeam(team: TeamModel) {
    this.teams = [...this.teams.filter(({ id }) => id !== team.id), team];
  }

  setCurrentMemberId(id: string) {
    this.currentMemberId = id;
  }

  setSelectedMemberId(id: string) {
    this.selectedMemberId = id;
  }

  updateOnlineMemberIds(ids: string[]) {
    this.onlineMemberIds = new Set(ids);
  }

  setUser(user: UserData | undefined) {
    this.user = user;
  }

  updateCurrentUserProfileInformation(information: UserProfileInformation | undefined) {
    this.currentUserProfileInformation = information;
  }

  updateUserImage() {
    this.updateUserProfileImageStatus = !this.updateUserProfileImageStatus;
  }

  setFetchingMembers(isFetching: boolean) {
    this.isMembersFetching = isFetching;
  }

  /** Clears the workspace's members and teams but keeps the signed-in user's profile. */
  forgetWorkspace() {
    this.members = [];
    this.teams = [];
    this.currentMemberId = '';
    this.selectedMemberId = '';
    this.onlineMemberIds = new Set();
  }
}

/** A copy of the member with the signed-in user's file policy, so that the member's pictures can be loaded. */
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
