import type { WidgetOf } from '@/api/widgetModels';
import type { WidgetProps } from '../../WidgetProps';

type EmbedType =
  | 'vimeo-widget'
  | 'youtube-widget'
  | 'google-docs-widget'
  | 'google-sheets-widget'
  | 'google-slides-widget'
  | 'facebook-widget'
  | 'linkedin-widget'
  | 'twitter-widget'
  | 'figma-widget'
  | 'invision-widget'
  | 'custom-html-widget'
  | 'webpage-widget';

export function EmbedWidget({ widget }: WidgetProps<WidgetOf<EmbedType>>) {
  return widget.id ? null : null;
}
