import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function HeroWidget({ widget }: WidgetProps<WidgetOf<'hero-widget'>>) {
  return widget.id ? null : null;
}
