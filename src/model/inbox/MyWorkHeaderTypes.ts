/**
 * Names the properties by which work items can be sorted or grouped; in `MyWorkSettingsModel`,
 * null also means ungrouped.
 */
export const MyWorkHeaderTypes = {
  none: 'none',
  priority: 'priority',
  status: 'status',
  dueDate: 'due_date',
  resolvedDate: 'resolved_date',
  relatesTo: 'relates_to',
} as const;

export type MyWorkHeaderTypes = (typeof MyWorkHeaderTypes)[keyof typeof MyWorkHeaderTypes];
