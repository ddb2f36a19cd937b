import type { WidgetOf } from '@/api/widgetModels';
import { WidgetDocument } from '../../WidgetDocument';
import type { WidgetProps } from '../../WidgetProps';

/** A heading, perhaps on a colour, or a text. */
export function KavroDocWidget({
  widget,
  isBackgroundDark,
}: WidgetProps<WidgetOf<'heading-widget' | 'text-block-widget'>>) {
  return <WidgetDocument document={widget.params.content} isDarkTheme={isBackgroundDark} enableMentions />;
}
