import type { WidgetOf } from '@/api/widgetModels';
import { WidgetDocument } from '../../WidgetDocument';
import type { WidgetProps } from '../../WidgetProps';

/** A heading or a text. */
export function KavroDocWidget({ widget }: WidgetProps<WidgetOf<'heading-widget' | 'text-block-widget'>>) {
  return <WidgetDocument document={widget.params.content} enableMentions />;
}
