/** The status of a task. Other items carry the label of their record's status. */
export const MyWorkStatus = {
  open: 'open',
  resolved: 'resolved',
} as const;

export type MyWorkStatus = (typeof MyWorkStatus)[keyof typeof MyWorkStatus];
