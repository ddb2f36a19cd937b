import type { CommentModel } from '@/model/records/CommentModel';
import { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { getAccessLevels, getEffectivePermissions } from '@/stores/memberPermissions';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';

/** Whether the member may write comments and react to them. */
export function useMayComment(): boolean {
  const { applicationListStore, memberStore } = useStores();
  const { isAdmin, isGuest, isViewOnly } = useWorkspacePermissions();
  const { currentApplication, currentSolution } = useRecordModalData();
  if (isViewOnly || isGuest) return false;
  // Only administrators change the tables of members and teams.
  if (applicationListStore.isSystemApplication(currentApplication.id)) return isAdmin;
  const { memberRole: role, currentMemberId: id, teams } = memberStore;
  const permissions = getEffectivePermissions(currentApplication, currentSolution.permissions);
  const levels = getAccessLevels({ id, role }, permissions, teams);
  return levels.length === 0 || levels.some((level) => level !== PermissionAccess.viewer);
}

/** Whether the member may resolve, edit and delete the comment. */
export function useMayManage({ member }: Pick<CommentModel, 'member'>): boolean {
  const { currentMemberId } = useStores().memberStore;
  const { isViewOnly, permissions } = useWorkspacePermissions();
  return !isViewOnly && (member === currentMemberId || permissions.canEditSolution);
}

/** Whether the member sees the button that resolves or reopens an assigned comment. */
export function useMayResolve(creatorId: string, assigneeId: string): boolean {
  const { currentMemberId } = useStores().memberStore;
  const { isViewOnly, isOwner } = useWorkspacePermissions();
  return !isViewOnly && (isOwner || currentMemberId === assigneeId || currentMemberId === creatorId);
}
