import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function ProgressWidget({ widget }: WidgetProps<WidgetOf<'progress-widget'>>) {
  return widget.id ? null : null;
}
