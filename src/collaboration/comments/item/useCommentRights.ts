import type { CommentModel } from '@/model/records/CommentModel';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';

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
