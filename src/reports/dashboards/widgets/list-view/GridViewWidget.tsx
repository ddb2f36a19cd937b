import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function GridViewWidget({ widget }: WidgetProps<WidgetOf<'list-view-widget'>>) {
  return widget.id ? null : null;
}
