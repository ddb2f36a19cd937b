import { MemberRole } from '@/model/people/MemberRole';
import { getRecordAccess } from './memberPermissions';
import { useCurrentSolution } from './useCurrentSolution';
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
 * What the member may do in the current solution.
 *
 * @param createdBy who has created the record that `canEditRecord` is about; without it, some record
 */
export function useWorkspacePermissions(createdBy?: string) {
  const { memberRole, currentMemberId, teams } = useStores().memberStore;
  const isViewOnly = useIsViewOnly();
  const { currentApplication, currentSolution } = useCurrentSolution();

  const isOwner = currentSolution.permissions?.owners?.includes(currentMemberId) ?? false;
  const member = { id: currentMemberId, role: memberRole };
  const capabilities = restrictCapabilities(
    getRoleCapabilities(memberRole, isOwner),
    getRecordAccess(member, currentApplication, currentSolution.permissions, teams, createdBy),
  );

  return {
    isAdmin: memberRole === MemberRole.accountAdministrator,
    isSystemMember: memberRole === MemberRole.system,
    /** Whether the member owns the current solution. */
    isOwner,
    isGuest: memberRole === MemberRole.guest,
    isViewOnly,
    permissions: isViewOnly ? none : capabilities,
    getExtendedPermission: (overrides: Partial<WorkspaceCapabilities>) =>
      restrictCapabilities(capabilities, overrides),
  };
}
