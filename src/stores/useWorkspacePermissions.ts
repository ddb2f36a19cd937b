import { checkIsAdmin } from '@/model/people/memberChecks';
import { MemberRole } from '@/model/people/MemberRole';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { getStores } from './getStores';
import { getRecordAccess } from './memberPermissions';
import { useRecordModalData } from './useRecordModalData';
import { useStores } from './useStores';

export interface WorkspaceCapabilities {
  canAddSolution: boolean;
  canEditSolution: boolean;
  canAddRecord: boolean;
  canAddReport: boolean;
  canInviteMember: boolean;
  canEditRecord: boolean;
  canEditReport: boolean;
}

const none: WorkspaceCapabilities = {
  canAddSolution: false,
  canEditSolution: false,
  canAddRecord: false,
  canAddReport: false,
  canInviteMember: false,
  canEditRecord: false,
  canEditReport: false,
};

const all: WorkspaceCapabilities = {
  canAddSolution: true,
  canEditSolution: true,
  canAddRecord: true,
  canAddReport: true,
  canInviteMember: true,
  canEditRecord: true,
  canEditReport: true,
};

/** Solution managers and members with general access may also edit solutions that they own, and the reports in them. */
const permissionsByRole: Partial<Record<number, WorkspaceCapabilities>> = {
  [MemberRole.accountAdministrator]: all,
  [MemberRole.system]: all,
  [MemberRole.solutionManager]: {
    ...all,
    canEditSolution: false,
    canInviteMember: false,
    canEditReport: false,
  },
  [MemberRole.generalAccess]: { ...none, canAddRecord: true, canEditRecord: true },
  [MemberRole.guest]: none,
};

/** An unknown role has no permissions. */
export function getRoleCapabilities(role: number, isOwner: boolean): WorkspaceCapabilities {
  const capabilities = permissionsByRole[role] ?? none;
  const mayOwn = role === MemberRole.solutionManager || role === MemberRole.generalAccess;
  return mayOwn ? { ...capabilities, canEditSolution: isOwner, canEditReport: isOwner } : capabilities;
}

/** A capability must be granted by both. */
function restrictCapabilities(
  capabilities: WorkspaceCapabilities,
  overrides: Partial<WorkspaceCapabilities>,
): WorkspaceCapabilities {
  const restricted = { ...capabilities };
  for (const [name, isAllowed] of Object.entries(overrides)) {
    if (!isAllowed) restricted[name as keyof WorkspaceCapabilities] = false;
  }
  return restricted;
}

/** True while a solution template is previewed. */
export function useIsViewOnly(): boolean {
  return useStores().solutionTemplateStore.solutionTemplateId !== '';
}

/**
 * What the member may do in an application and its solution.
 *
 * @param record the one that `canEditRecord` is about; without it, some record
 */
export function getPermissionsIn(
  application: ApplicationModel,
  solution: SolutionModel,
  record?: Partial<RecordModel>,
): WorkspaceCapabilities {
  const { applicationListStore, memberStore, solutionTemplateStore } = getStores();
  if (solutionTemplateStore.solutionTemplateId) return none;
  const { memberRole: role, currentMemberId: id, teams } = memberStore;
  const capabilities = getRoleCapabilities(role, solution.permissions?.owners?.includes(id) ?? false);
  // Only administrators change the tables of members and teams.
  if (applicationListStore.isSystemApplication(application.id) && !checkIsAdmin(role)) {
    return { ...capabilities, canAddRecord: false, canEditRecord: false };
  }
  return restrictCapabilities(
    capabilities,
    getRecordAccess({ id, role }, application, solution.permissions, teams, record),
  );
}

/**
 * What the member may do in the current solution; on record screens, in that of the record, from wherever it was opened.
 *
 * @param record the one that `canEditRecord` is about; without it, some record
 */
export function useWorkspacePermissions(record?: Partial<RecordModel>) {
  const { memberRole, currentMemberId } = useStores().memberStore;
  const isViewOnly = useIsViewOnly();
  const { currentApplication, currentSolution } = useRecordModalData();
  const permissions = getPermissionsIn(currentApplication, currentSolution, record);

  return {
    isAdmin: memberRole === MemberRole.accountAdministrator,
    isSystemMember: memberRole === MemberRole.system,
    /** Whether the member owns the current solution. */
    isOwner: currentSolution.permissions?.owners?.includes(currentMemberId) ?? false,
    isGuest: memberRole === MemberRole.guest,
    isViewOnly,
    permissions,
    getExtendedPermission: (overrides: Partial<WorkspaceCapabilities>) =>
      restrictCapabilities(permissions, overrides),
  };
}
