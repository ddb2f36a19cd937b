import type { KavroDocValue } from '../fields/KavroDocValue';

export const CommentType = {
  Comment: 'comment',
  Email: 'email',
} as const;

export type CommentType = (typeof CommentType)[keyof typeof CommentType];

export interface CommentReaction {
  emoji: string;
  /** The id of the member who reacted. */
  member: string;
}

export interface CommentModel {
  id: string;
  record: string;
  application: string;
  /** The author's member id. */
  member: string;
  message: KavroDocValue;
  type: CommentType;
  assigned_to?: string | null;
  resolved_by?: string | null;
  reactions: CommentReaction[];
  created_on: string;
  key?: string;
  /** Null at the top level. */
  parent_comment: string | null;
  /** Not from the server: the replies to this comment. */
  replies?: CommentModel[];
  /** Only set in pushed changes that delete the comment. */
  deleted_on?: string | null;
}

/** The sections of the comment list. */
export const CommentSection = {
  all: 0,
  open: 1,
  assignedToMe: 2,
  resolved: 3,
} as const;

export type CommentSection = (typeof CommentSection)[keyof typeof CommentSection];

/**
 * Groups a flat list of comments by the comment they reply to, and returns the top level. A comment whose
 * parent is not in the list is left out.
 */
export function setRepliesAsChild(comments: CommentModel[]): CommentModel[] {
  const repliesByParent = new Map<string, CommentModel[]>();
  for (const comment of comments) {
    if (!comment.parent_comment) continue;
    const siblings = repliesByParent.get(comment.parent_comment);
    if (siblings) siblings.push(comment);
    else repliesByParent.set(comment.parent_comment, [comment]);
  }
  for (const comment of comments) {
    const replies = repliesByParent.get(comment.id);
    if (replies) comment.replies = [...(comment.replies ?? []), ...replies];
  }
  return comments.filter((comment) => !comment.parent_comment);
}
