/** The kinds of payload that are checked on arrival; each value is the kind's key in the remote flag. */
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
