/** The priority of an item. As the key of a group, "no priority" is spelled differently: see `PriorityGroup`. */
export const MyWorkPriority = {
  noPriority: 'noPriority',
  urgent: 'urgent',
  high: 'high',
  normal: 'normal',
  low: 'low',
} as const;

export type MyWorkPriority = (typeof MyWorkPriority)[keyof typeof MyWorkPriority];
