import type { CommentModel } from '@/model/records/CommentModel';

const MOST_AVATARS = 6;

/** The authors of replies, in the order of their first reply, and how many more there are than fit. */
export function getReplyAuthors(replies: readonly CommentModel[]) {
  const authors = [...new Set(replies.map(({ member }) => member))];
  return { shown: authors.slice(0, MOST_AVATARS), hiddenCount: Math.max(0, authors.length - MOST_AVATARS) };
}
