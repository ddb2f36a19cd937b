import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

export function SimpleBannerWidget({ widget }: WidgetProps<WidgetOf<'simple-banner-widget'>>) {
  return widget.id ? null : null;
}
