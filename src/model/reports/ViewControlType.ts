/**
 * Kinds of view control as strings, with a matching type.
 */
export const ViewControlType = {
  Sort: 'sort',
  Filter: 'filter',
  Spotlight: 'spotlight',
  Group: 'group',
} as const;

export type ViewControlType = (typeof ViewControlType)[keyof typeof ViewControlType];
