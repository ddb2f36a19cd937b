/** When a member's availability status ends; minutes from now for the plain numbers. */
export const ClearAfterInterval = {
  duration_30: '30',
  duration_60: '60',
  duration_120: '120',
  duration_240: '240',
  today: 'today',
  week: 'week',
  month: 'month',
  custom: 'custom',
  tomorrow: 'tomorrow',
  dont_clear: 'dont_clear',
} as const;
export type ClearAfterInterval = (typeof ClearAfterInterval)[keyof typeof ClearAfterInterval];

export interface UserStatus {
  status: string;
  emoji: string;
  selected_interval: ClearAfterInterval;
  clear_after: { date: string; include_time: boolean };
}

/** Stands for a member without a status. */
export const defaultStatus: UserStatus = {
  status: '',
  emoji: '',
  selected_interval: ClearAfterInterval.dont_clear,
  clear_after: { date: '', include_time: false },
};
