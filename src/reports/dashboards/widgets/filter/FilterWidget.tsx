import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function FilterWidget({ widget }: WidgetProps<WidgetOf<'filter-widget'>>) {
  return widget.id ? null : null;
}
