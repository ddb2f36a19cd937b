/**
 * Describes each type of widget that a dashboard offers, with its name, category, size limits and
 * abilities. A compact table holds what differs between the types, and `widgetRegistry` expands
 * each row into the full entry, adding what all types share. The entries are built anew on each
 * call, so a caller that changes one does not change the table.
 */
type Entry = [label: string, category: string, width: number, height: number];

/**
 * Width comes before height, and as both are numbers, the compiler does not notice a swap:
 * `heading-widget` is 12 wide and 2 high. The key is also sent as `widget_type`.
 */
const types: { [type: string]: Entry } = {
  'card-view-widget': ['Card View', 'Reports', 6, 8],
  'progress-widget': ['Progress', 'Numbers', 4, 3],
  'chart-widget': ['Chart', 'Charts', 6, 8],
  'google-meet-widget': ['Google Meet', 'Conferencing', 4, 3],
  'zoom-widget': ['Zoom', 'Conferencing', 4, 3],
  'figma-widget': ['Figma', 'Embeds', 6, 8],
  'invision-widget': ['InVision', 'Embeds', 6, 8],
  'google-docs-widget': ['Google Docs', 'Embeds', 6, 8],
  'google-sheets-widget': ['Google Sheets', 'Embeds', 6, 8],
  'google-slides-widget': ['Google Slides', 'Embeds', 6, 8],
  'custom-html-widget': ['Custom Code', 'Embeds', 6, 6],
  'text-block-widget': ['Text Block', 'Content', 4, 4],
  'webpage-widget': ['Web Page', 'Embeds', 6, 8],
  'countdown-widget': ['Countdown', 'Content', 4, 3],
  'world-clock-widget': ['World Clock', 'Content', 4, 4],
  'facebook-widget': ['Facebook', 'Social', 4, 8],
  'linkedin-widget': ['LinkedIn', 'Social', 4, 8],
  'twitter-widget': ['Twitter', 'Social', 4, 8],
  'list-view-widget': ['List View', 'Reports', 12, 8],
  'vimeo-widget': ['Vimeo', 'Embeds', 6, 6],
  'youtube-widget': ['YouTube', 'Embeds', 6, 6],
  'data-schema-widget': ['Data Schema', 'Reports', 12, 8],
  'comparison-widget': ['Comparison', 'Numbers', 4, 3],
  'chart-view-widget': ['Chart View', 'Reports', 6, 8],
  'summary-card-widget': ['Summary Card', 'Numbers', 3, 3],
  'simple-banner-widget': ['Banner', 'Content', 12, 4],
  'heading-widget': ['Heading', 'Content', 12, 2],
  'filter-widget': ['Filter', 'Filters', 12, 2],
  'faq-widget': ['Questions and Answers', 'Content', 12, 6],
  'hero-widget': ['Hero', 'Content', 12, 8],
  'divider-widget': ['Divider', 'Content', 12, 1],
};

export function widgetRegistry() {
  const entries = Object.entries(types).map(
    ([widget_type, [label, category, default_width, default_height]]) => {
      // Only the default size comes from the table; the limits are the same for all types, and
      // null sets no maximum.
      const size = {
        default_height,
        default_width,
        min_height: 1,
        min_width: 2,
        max_height: null,
        max_width: null,
      };
      // The category decides more than the grouping: moving a type into or out of `Content` also
      // changes whether it can fill the screen. A chart can, a heading cannot.
      const flags = { resizable: true, fullscreen: category !== 'Content', description_enabled: true };
      return [
        widget_type,
        { label, size, description: label, ...flags, widget_type, categories: [category] },
      ];
    },
  );
  return Object.fromEntries(entries);
}
