import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function FaqWidget({ widget }: WidgetProps<WidgetOf<'faq-widget'>>) {
  return widget.id ? null : null;
}
