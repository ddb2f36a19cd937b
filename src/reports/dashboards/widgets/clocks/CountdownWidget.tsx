import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function CountdownWidget({ widget }: WidgetProps<WidgetOf<'countdown-widget'>>) {
  return widget.id ? null : null;
}
