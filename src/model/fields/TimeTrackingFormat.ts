export const TimeTrackingFormat = {
  pill: 'pill',
  text: 'text',
} as const;

export type TimeTrackingFormat = (typeof TimeTrackingFormat)[keyof typeof TimeTrackingFormat];
