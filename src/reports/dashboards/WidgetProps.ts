import type { AnyWidget } from '@/api/widgetModels';
import type { FieldModel } from '@/model/fields/FieldModel';

/** The props of a widget's component: `WidgetProps<WidgetOf<'progress-widget'>>`. */
export interface WidgetProps<Widget extends AnyWidget> {
  widget: Widget;
  /** The field that the widget measures. */
  fieldStructure?: FieldModel;
  /** The document tree of the description, if it is shown; the common title shows it too. */
  description?: unknown;
  isBackgroundDark: boolean;
}
