/**
 * Separates open work items from closed ones; `MyWorkSettingsModel` stores one as its tab.
 */
export const MyWorkAssignment = {
  open: 'open',
  closed: 'closed',
} as const;

export type MyWorkAssignment = (typeof MyWorkAssignment)[keyof typeof MyWorkAssignment];
