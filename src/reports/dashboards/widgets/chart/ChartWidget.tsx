import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function ChartWidget({ widget }: WidgetProps<WidgetOf<'chart-widget'>>) {
  return widget.id ? null : null;
}
