/** The kinds of response that are validated; each value is its key in the remote feature flag. */
export const DataValidationScope = {
  Account: 'account',
  AppList: 'app_list',
  Favorite: 'favorite',
  Member: 'member',
  MyWork: 'my_work',
  Widget: 'widget',
  WidgetRegistry: 'widget_registry',
} as const;
export type DataValidationScope = (typeof DataValidationScope)[keyof typeof DataValidationScope];
