/**
 * Tells what the `object_id`s in one `FavoritesResponseModel` refer to.
 */
export const StarredModel = {
  record: 'record',
  report: 'report',
  solution: 'solution',
  page: 'page',
} as const;

export type StarredModel = (typeof StarredModel)[keyof typeof StarredModel];
