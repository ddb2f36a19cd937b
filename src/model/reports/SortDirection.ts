/**
 * Sort directions as short strings, used by each sort rule.
 */
export const SortDirection = {
  asc: 'asc',
  desc: 'desc',
} as const;

export type SortDirection = (typeof SortDirection)[keyof typeof SortDirection];
