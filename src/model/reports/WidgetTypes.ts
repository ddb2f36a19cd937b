/**
 * Lists the string ids for widgets, for the functions and chart types that go with them, and for
 * the end of a countdown. Compare stored data with the values and not with the keys, since the two
 * can differ: `displayText` stands for 'displaytext', and widget keys are camel case where their
 * values have hyphens.
 */
export const WIDGET_TYPE = {
  cardViewWidget: 'card-view-widget',
  progressWidget: 'progress-widget',
  chartWidget: 'chart-widget',
  googleMeetWidget: 'google-meet-widget',
  zoomWidget: 'zoom-widget',
  figmaWidget: 'figma-widget',
  invisionWidget: 'invision-widget',
  googleDocsWidget: 'google-docs-widget',
  googleSheetsWidget: 'google-sheets-widget',
  googleSlidesWidget: 'google-slides-widget',
  customHtmlWidget: 'custom-html-widget',
  textBlockWidget: 'text-block-widget',
  webpageWidget: 'webpage-widget',
  countdownWidget: 'countdown-widget',
  worldClockWidget: 'world-clock-widget',
  facebookWidget: 'facebook-widget',
  linkedinWidget: 'linkedin-widget',
  twitterWidget: 'twitter-widget',
  listViewWidget: 'list-view-widget',
  vimeoWidget: 'vimeo-widget',
  youtubeWidget: 'youtube-widget',
  dataSchemaWidget: 'data-schema-widget',
  comparisonWidget: 'comparison-widget',
  chartViewWidget: 'chart-view-widget',
  summaryCardWidget: 'summary-card-widget',
  simpleBannerWidget: 'simple-banner-widget',
  headingWidget: 'heading-widget',
  filterWidget: 'filter-widget',
  faqWidget: 'faq-widget',
  heroWidget: 'hero-widget',
  dividerWidget: 'divider-widget',
} as const;
/**
 * `WidgetModel.widget_type` is a plain string, so the compiler does not check it against this
 * union. Note that 'chart-widget' and 'chart-view-widget' are separate members.
 */
export type WidgetType = (typeof WIDGET_TYPE)[keyof typeof WIDGET_TYPE];

export const FUNCTION_TYPE = { count: 'count', avg: 'avg', min: 'min', max: 'max', sum: 'sum' } as const;

/**
 * Here each key equals its value; those with hyphens or a leading digit need the quotes.
 */
export const CHART_TYPE = {
  bar: 'bar',
  'stacked-bar': 'stacked-bar',
  '100-stacked-bar': '100-stacked-bar',
  column: 'column',
  'stacked-column': 'stacked-column',
  '100-stacked-column': '100-stacked-column',
  area: 'area',
  'stacked-area': 'stacked-area',
  '100-stacked-area': '100-stacked-area',
  line: 'line',
  donut: 'donut',
  pie: 'pie',
  scatter: 'scatter',
  bubble: 'bubble',
  heatmap: 'heatmap',
} as const;

/** What a countdown shows when it has reached its date. */
export const COUNTDOWN_REACHED_STYLE = {
  fireworks: 'fireworks',
  displayText: 'displaytext',
  noChange: 'nochange',
} as const;
