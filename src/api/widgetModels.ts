import * as v from 'valibot';
import type { WidgetFilter } from '@/model/reports/widgetFilter';
import { CHART_TYPE, COUNTDOWN_REACHED_STYLE, WIDGET_TYPE } from '@/model/reports/WidgetTypes';

// Schemas of the widgets that the API returns. Unknown keys are kept.

const anything = v.optional(v.unknown());
const text = v.string();
const textOrNull = v.nullable(text);
const object = v.custom<Record<string, unknown>>(
  (value) => typeof value === 'object' && value !== null && !Array.isArray(value),
);
/** Not checked: `readWidgetFilter` reads all forms. */
const widgetFilter = v.optional(v.custom<WidgetFilter | null | undefined>(() => true));
/** A rich-text document. */
const kavroDoc = object;

const timeFrame = v.looseObject({ date_field: v.nullish(text), period: text, window: text });

const fieldsWindow = v.looseObject({
  fixed_fields_count: v.number(),
  columns_width: object,
  collapsed: v.array(v.unknown()),
  visible_fields: v.array(text),
});

const groupByWindow = v.looseObject({
  group: v.array(v.looseObject({ direction: text, field: text })),
  collapsed: v.record(text, v.array(text)),
  maxGroupsCount: v.optional(v.number()),
});

const displayOptions = v.looseObject({
  allow_inline_edit: v.boolean(),
  allow_open_record: v.boolean(),
  display_toolbar: v.boolean(),
  records_limit: v.looseObject({ enabled: v.boolean(), limit: v.number() }),
});

/** The report settings of the screen that opens when a number is pressed. */
const drillInParams = v.looseObject({
  filter_window: anything,
  spotlight_window: anything,
  group_by_window: v.optional(groupByWindow),
  fields_window: fieldsWindow,
  row_size_window: v.optional(v.looseObject({ size: text, previous_size: text })),
});

/** Shared by all widgets that show a calculated number. */
const measure = {
  application: text,
  field_slug: v.optional(text),
  filter: widgetFilter,
  function_type: v.optional(text),
  solution: text,
  time_frame: v.optional(timeFrame),
  drill_in: drillInParams,
};

const fit = v.picklist(['contain', 'cover', 'fill', 'scale_down']);
const widgetWidth = v.picklist(['fixed', 'full_width']);

const background = v.looseObject({
  type: v.picklist(['image', 'link', 'color']),
  file: v.optional(object),
  color: v.nullish(text),
  fit,
  url: v.nullish(text),
});

const actionButtons = v.looseObject({
  size: v.picklist(['small', 'medium', 'large']),
  alignment: v.picklist(['left', 'center', 'right']),
  items: v.array(
    v.looseObject({
      label: text,
      background_color: textOrNull,
      action: v.picklist(['link_to_external_url', 'open_a_page', 'perform_an_action', 'run_a_script']),
      icon: v.optional(text),
      text_color: v.optional(v.picklist(['light', 'dark'])),
      url: v.nullish(text),
      open_in: v.picklist(['new_tab', 'modal', 'click', 'same_tab', 'new_window']),
      code: v.nullish(text),
      width: v.nullish(v.number()),
      height: v.nullish(v.number()),
      column_id: v.optional(text),
    }),
  ),
});

const chartParams = v.looseObject({
  chart_type: v.enum(CHART_TYPE),
  solution: text,
  application: text,
  values: v.array(
    v.looseObject({
      aggregation: v.looseObject({ type: text, nested_option: anything }),
      color: v.looseObject({ background: text, font: text }),
      id: text,
      slug: text,
    }),
  ),
  drill_in: drillInParams,
  source: anything,
  benchmarks: v.optional(
    v.looseObject({
      collapsed: v.boolean(),
      values: v.array(
        v.looseObject({ checked: v.boolean(), color: text, name: text, value: text, id: text }),
      ),
    }),
  ),
  legends: v.optional(
    v.array(v.looseObject({ id: text, field_slug: text, checked: v.boolean(), color: v.optional(text) })),
  ),
  categories: v.optional(
    v.array(
      v.looseObject({
        slug: textOrNull,
        nested_option: anything,
        additional_option: anything,
        sort_direction: v.optional(text),
      }),
    ),
  ),
  advanced_options: v.optional(
    v.looseObject({
      collapsed: v.boolean(),
      value: v.looseObject({
        show_data_labels: v.boolean(),
        show_dots: v.boolean(),
        value_axis_label: v.optional(v.looseObject({ value: text, checked: v.boolean() })),
        y_axis_label: v.optional(v.looseObject({ value: text, checked: v.boolean() })),
      }),
    }),
  ),
});

const filterParams = v.looseObject({
  show_name: v.boolean(),
  solution: v.nullish(text),
  application: v.nullish(text),
  preset_type: v.optional(v.picklist(['none', 'static', 'dynamic'])),
  static_presets: v.optional(
    v.array(v.looseObject({ id: v.optional(text), label: v.optional(text), filter: v.optional(object) })),
  ),
  dynamic_presets: v.optional(
    v.array(
      v.looseObject({
        id: v.optional(text),
        label: text,
        field: text,
        comparison: text,
        allowed_selections: v.array(v.union([text, v.number(), v.boolean(), object])),
        sort_direction: v.optional(v.picklist(['asc', 'desc', 'as_defined'])),
        allow_change_comparison: v.optional(v.boolean()),
        selection_mode: v.optional(v.picklist(['single', 'multiple'])),
        default_value: anything,
      }),
    ),
  ),
  connected_widgets: v.optional(v.array(text)),
  filter_group: v.optional(object),
});

// An empty string is a valid size here, but a banner must have a padding.
const padding = v.picklist(['', 's', 'm', 'l', 'xl']);

const heroParams = v.looseObject({
  action_buttons: actionButtons,
  general: v.looseObject({
    content: kavroDoc,
    image: v.looseObject({
      file: v.optional(object),
      type: v.picklist(['image', 'link']),
      fit,
      url: v.nullish(text),
      height: v.number(),
    }),
  }),
  style: v.looseObject({
    background,
    background_blur: v.looseObject({ value: v.number(), isActive: v.boolean() }),
    color_overlay: v.looseObject({
      color: v.looseObject({ color: textOrNull, format: v.picklist(['hex', 'rgb', 'hsl']) }),
      opacity: v.number(),
      isActive: v.boolean(),
    }),
    layout: v.picklist(['image_left', 'image_above', 'image_right']),
    spacing: v.picklist(['30_70', '50_50', '70_30']),
  }),
  spacing: v.looseObject({
    paddings: v.looseObject({ bottom: padding, left: padding, right: padding, top: padding }),
    widget_width: widgetWidth,
  }),
});

const conference = { params: v.looseObject({ description: text, url: text }), value: v.nullable(object) };

const link = v.looseObject({ url: text });
const code = v.looseObject({ html_code: text });
const embeddedLink = { params: link, value: link };
const embeddedCode = { params: code, value: code };
const embedded = { params: v.union([link, code]), value: v.union([link, code]) };

function widget<const Type extends string, Entries extends v.ObjectEntries>(type: Type, entries: Entries) {
  return v.looseObject({
    id: text,
    name: text,
    report: text,
    tab: text,
    position_x: v.number(),
    position_y: v.number(),
    width: v.number(),
    height: v.number(),
    show_name: v.boolean(),
    show_description: v.boolean(),
    description_doc: kavroDoc,
    widget_type: v.literal(type),
    ...entries,
  });
}

/** The widget types that this app supports. */
export const WidgetModels = v.variant('widget_type', [
  widget(WIDGET_TYPE.progressWidget, { params: v.looseObject({ ...measure, goal: text, bar_color: text }) }),
  widget(WIDGET_TYPE.comparisonWidget, { params: v.looseObject(measure) }),
  widget(WIDGET_TYPE.summaryCardWidget, {
    params: v.looseObject({
      ...measure,
      color: textOrNull,
      alignment: textOrNull,
      background_color: textOrNull,
      mode: v.nullish(v.picklist(['static', 'dynamic'])),
      static_value: v.nullish(v.union([text, v.number()])),
      size: v.nullish(v.picklist(['s', 'm', 'l'])),
      appearance: v.nullish(v.picklist(['classic', 'modern'])),
    }),
  }),
  widget(WIDGET_TYPE.chartWidget, { params: chartParams, value: v.null() }),
  widget(WIDGET_TYPE.listViewWidget, {
    params: v.looseObject({
      aggregates: object,
      application: text,
      solution: text,
      display_options: displayOptions,
      fields_window: fieldsWindow,
      group_by_window: groupByWindow,
      filter_window: anything,
      spotlight_window: anything,
      view_type: text,
    }),
  }),
  widget(WIDGET_TYPE.filterWidget, { params: filterParams }),
  widget(WIDGET_TYPE.countdownWidget, {
    params: v.looseObject({
      countdown_color: text,
      target_date: text,
      target_time: text,
      display_units: v.looseObject({
        seconds: v.boolean(),
        minutes: v.boolean(),
        hours: v.boolean(),
        days: v.boolean(),
        weeks: v.boolean(),
        months: v.boolean(),
      }),
      target_reached: v.looseObject({ text, style: v.enum(COUNTDOWN_REACHED_STYLE) }),
    }),
  }),
  widget(WIDGET_TYPE.worldClockWidget, {
    params: v.looseObject({
      cities: v.array(
        v.looseObject({ sort_order: v.number(), timezone_gmt: text, timezone_id: text, timezone_name: text }),
      ),
    }),
  }),
  widget(WIDGET_TYPE.textBlockWidget, { params: v.looseObject({ content: kavroDoc }) }),
  widget(WIDGET_TYPE.headingWidget, { params: v.looseObject({ content: kavroDoc }) }),
  widget(WIDGET_TYPE.dividerWidget, { params: v.looseObject({ color: text, label: text }) }),
  widget(WIDGET_TYPE.faqWidget, {
    params: v.looseObject({
      layout: v.picklist(['one_column', 'two_columns']),
      display: v.picklist(['list', 'accordion']),
      items: v.array(v.looseObject({ question: text, answer: kavroDoc })),
    }),
  }),
  widget(WIDGET_TYPE.simpleBannerWidget, {
    params: v.looseObject({
      action_buttons: actionButtons,
      background,
      content: kavroDoc,
      spacing: v.looseObject({ padding: v.picklist(['s', 'm', 'l', 'xl']), widget_width: widgetWidth }),
    }),
  }),
  widget(WIDGET_TYPE.heroWidget, { params: heroParams, value: v.null() }),
  widget(WIDGET_TYPE.googleMeetWidget, conference),
  widget(WIDGET_TYPE.zoomWidget, conference),
  widget(WIDGET_TYPE.vimeoWidget, embeddedLink),
  widget(WIDGET_TYPE.youtubeWidget, embeddedLink),
  widget(WIDGET_TYPE.googleDocsWidget, embeddedLink),
  widget(WIDGET_TYPE.googleSheetsWidget, embeddedLink),
  widget(WIDGET_TYPE.googleSlidesWidget, embeddedLink),
  widget(WIDGET_TYPE.facebookWidget, embeddedCode),
  widget(WIDGET_TYPE.linkedinWidget, embeddedCode),
  widget(WIDGET_TYPE.twitterWidget, embeddedCode),
  widget(WIDGET_TYPE.figmaWidget, embedded),
  widget(WIDGET_TYPE.invisionWidget, embedded),
  widget(WIDGET_TYPE.customHtmlWidget, embedded),
  widget(WIDGET_TYPE.webpageWidget, embedded),
]);

export type AnyWidget = v.InferOutput<typeof WidgetModels>;
/** The type of a widget by its name: `WidgetOf<'progress-widget'>['params']['goal']`. */
export type WidgetOf<Type extends AnyWidget['widget_type']> = Extract<AnyWidget, { widget_type: Type }>;
