/** The kinds of response that are validated; each value is its key in the remote feature flag. */
export const DataValidationScope = {
  Account: 'account',
  AppList: 'app_list',
  Application: 'application',
  Favorite: 'favorite',
  Member: 'member',
  MyWork: 'my_work',
  Record: 'record',
  Report: 'report',
  Solution: 'solution',
  Widget: 'widget',
  WidgetRegistry: 'widget_registry',
} as const;
export type DataValidationScope = (typeof DataValidationScope)[keyof typeof DataValidationScope];
