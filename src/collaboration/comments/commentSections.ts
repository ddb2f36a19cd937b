import { type CommentModel, CommentSection } from '@/model/records/CommentModel';

/** The sections with their translation keys, in the order of the filter. */
export const commentFilterOptions = [
  { title: 'comments.nav-bar.open-comments', section: CommentSection.open },
  { title: 'comments.nav-bar.all-comments', section: CommentSection.all },
  { title: 'comments.nav-bar.assigned-to-me', section: CommentSection.assignedToMe },
  { title: 'comments.nav-bar.resolved-comments', section: CommentSection.resolved },
] as const;

export type CommentSections = Readonly<Record<CommentSection, CommentModel[]>>;

/** Replies belong to the section of the comment they reply to. */
export function getCommentSections(comments: CommentModel[], currentMemberId: string): CommentSections {
  const open = comments.filter((comment) => !comment.resolved_by);
  return {
    [CommentSection.all]: comments,
    [CommentSection.open]: open,
    [CommentSection.assignedToMe]: open.filter((comment) => comment.assigned_to === currentMemberId),
    [CommentSection.resolved]: comments.filter((comment) => comment.resolved_by),
  };
}
