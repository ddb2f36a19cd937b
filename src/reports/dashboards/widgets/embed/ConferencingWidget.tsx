import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function ConferencingWidget({ widget }: WidgetProps<WidgetOf<'google-meet-widget' | 'zoom-widget'>>) {
  return widget.id ? null : null;
}
