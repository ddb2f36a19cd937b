import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function ComparisonWidget({ widget }: WidgetProps<WidgetOf<'comparison-widget'>>) {
  return widget.id ? null : null;
}
