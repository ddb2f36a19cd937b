import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function WorldClockWidget({ widget }: WidgetProps<WidgetOf<'world-clock-widget'>>) {
  return widget.id ? null : null;
}
