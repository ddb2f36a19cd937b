/** When a member's status expires; plain numbers are minutes from now. */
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

/** The status of a member who has not set one. */
export const defaultStatus: UserStatus = {
  status: '',
  emoji: '',
  selected_interval: ClearAfterInterval.dont_clear,
  clear_after: { date: '', include_time: false },
};
