import { expect, test } from 'vitest';
import { widgetsValidation } from './widgetValidations';

const common = { id: 'w', name: '', report: 'r', tab: 't', description_doc: {} };
const layout = {
  position_x: 0,
  position_y: 0,
  width: 1,
  height: 1,
  show_name: true,
  show_description: false,
};
const drill_in = {
  fields_window: { fixed_fields_count: 0, columns_width: {}, collapsed: [], visible_fields: [] },
};
const measure = { application: 'a', solution: 's', drill_in };
const color = { color: null, format: 'hex' };
const background = { type: 'color', fit: 'cover' };
const action_buttons = { size: 'small', alignment: 'left', items: [] };
const sides = { bottom: '', left: '', right: '', top: '' };

const params = {
  'progress-widget': { ...measure, goal: '10', bar_color: '#fff' },
  'summary-card-widget': { ...measure, color: null, alignment: null, background_color: null },
  'chart-widget': { ...measure, chart_type: 'bar', values: [] },
  'simple-banner-widget': {
    action_buttons,
    background,
    content: {},
    spacing: { padding: 's', widget_width: 'fixed' },
  },
  'hero-widget': {
    action_buttons,
    general: { content: {}, image: { type: 'link', fit: 'fill', height: 1 } },
    style: {
      background,
      background_blur: { value: 0, isActive: false },
      color_overlay: { color, opacity: 0, isActive: false },
      layout: 'image_left',
      spacing: '50_50',
    },
    spacing: { paddings: sides, widget_width: 'fixed' },
  },
};

test.each<[keyof typeof params, wrong: object, isInParams?: boolean]>([
  ['progress-widget', { field_slug: null }, true],
  ['progress-widget', { goal: 10 }, true],
  ['summary-card-widget', { alignment: undefined }, true],
  ['simple-banner-widget', { spacing: { padding: '', widget_width: 'fixed' } }, true],
  ['chart-widget', { value: undefined }],
  ['chart-widget', { value: {} }],
  ['hero-widget', { value: undefined }],
])('a %s with %o is left out, and the others are kept as they are', (widget_type, wrong, isInParams) => {
  const widget = { ...common, ...layout, widget_type, value: null, params: params[widget_type], other: 1 };
  const invalid = isInParams
    ? { ...widget, params: { ...widget.params, ...wrong } }
    : { ...widget, ...wrong };
  const [kept, ...rest] = widgetsValidation([invalid, widget]);
  expect(kept).toBe(widget);
  expect(rest).toEqual([]);
});
