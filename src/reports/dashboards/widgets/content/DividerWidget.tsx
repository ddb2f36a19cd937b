import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function DividerWidget({ widget }: WidgetProps<WidgetOf<'divider-widget'>>) {
  return widget.id ? null : null;
}
