import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function KavroDocWidget({ widget }: WidgetProps<WidgetOf<'heading-widget' | 'text-block-widget'>>) {
  return widget.id ? null : null;
}
