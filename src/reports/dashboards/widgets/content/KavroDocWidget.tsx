import type { WidgetOf } from '@/api/widgetModels';
import { getTextColorOn, isWhiteColor } from '@/ui/theme/colors';
import { WidgetDocument } from '../../WidgetDocument';
import type { WidgetProps } from '../../WidgetProps';

/** A heading, perhaps on a colour, or a text. */
export function KavroDocWidget({
  widget,
  isBackgroundDark,
}: WidgetProps<WidgetOf<'heading-widget' | 'text-block-widget'>>) {
  const { content, color } = widget.params;
  // Headings with a pale colour count as dark too.
  const isTextWhite = isBackgroundDark && isWhiteColor(getTextColorOn(String(color)));
  return <WidgetDocument document={content} isDarkTheme={isTextWhite} enableMentions />;
}
