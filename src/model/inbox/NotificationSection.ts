/** The date sections of the notification list. */
export const NotificationSection = {
  today: 0,
  yesterday: 1,
  thisWeek: 2,
  thisMonth: 3,
  lastMonth: 4,
} as const;
export type NotificationSection = (typeof NotificationSection)[keyof typeof NotificationSection];
