/**
 * Group keys for priorities; 'no-priority' here does not equal 'noPriority' of `MyWorkPriority`.
 */
export const PriorityGroup = {
  urgent: 'urgent',
  high: 'high',
  normal: 'normal',
  low: 'low',
  noPriority: 'no-priority',
} as const;

export type PriorityGroup = (typeof PriorityGroup)[keyof typeof PriorityGroup];
