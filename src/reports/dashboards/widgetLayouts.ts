import { WIDGET_TYPE, type WidgetType } from '@/model/reports/WidgetTypes';

const oneColumnWidgets: readonly string[] = [
  WIDGET_TYPE.listViewWidget,
  WIDGET_TYPE.googleSheetsWidget,
  WIDGET_TYPE.googleDocsWidget,
  WIDGET_TYPE.googleSlidesWidget,
  WIDGET_TYPE.figmaWidget,
  WIDGET_TYPE.headingWidget,
  WIDGET_TYPE.faqWidget,
  WIDGET_TYPE.filterWidget,
  WIDGET_TYPE.dividerWidget,
] satisfies WidgetType[];

/** These render their own frame and title. */
export const CUSTOM_CONTAINER_WIDGETS: readonly string[] = [
  WIDGET_TYPE.simpleBannerWidget,
  WIDGET_TYPE.heroWidget,
  WIDGET_TYPE.dividerWidget,
  WIDGET_TYPE.summaryCardWidget,
] satisfies WidgetType[];

/** These render their own title inside the common frame. */
export const CUSTOM_TITLE_WIDGETS: readonly string[] = [WIDGET_TYPE.listViewWidget] satisfies WidgetType[];

/** The colour of these is that of their frame. */
export const CUSTOM_BACKGROUND_WIDGETS: readonly string[] = [
  WIDGET_TYPE.headingWidget,
] satisfies WidgetType[];

/** Whether the widget takes a whole row on tablets too. */
export const isOneColumnWidget = (type: string) => oneColumnWidgets.includes(type);
