/**
 * The two ways to join the conditions of a filter.
 */
export const Operator = {
  And: 'and',
  Or: 'or',
} as const;

export type Operator = (typeof Operator)[keyof typeof Operator];
