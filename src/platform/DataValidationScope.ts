/** The kinds of response that are validated; each value is its key in the remote feature flag. */
export const DataValidationScope = {
  Account: 'account',
  ActivityHistory: 'activity_history',
  AppList: 'app_list',
  Application: 'application',
  Comment: 'comment',
  Favorite: 'favorite',
  Member: 'member',
  MyWork: 'my_work',
  Notification: 'notification',
  Record: 'record',
  Report: 'report',
  Solution: 'solution',
  Widget: 'widget',
  WidgetRegistry: 'widget_registry',
} as const;
export type DataValidationScope = (typeof DataValidationScope)[keyof typeof DataValidationScope];
