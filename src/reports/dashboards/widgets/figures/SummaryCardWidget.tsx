import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function SummaryCardWidget({ widget }: WidgetProps<WidgetOf<'summary-card-widget'>>) {
  return widget.id ? null : null;
}
