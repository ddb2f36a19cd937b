/*
 * Draws a banner from the widget's stored parameters. One stored padding serves all four sides of
 * the container, and the background also decides whether the document is rendered for a dark
 * ground. StyleBackground has to stay the first child: it fills the frame, and the text and
 * buttons are painted over it because they come later.
 */
import type { WidgetOf } from '@/api/widgetModels';
import { WidgetDocument } from '../../WidgetDocument';
import type { WidgetProps } from '../../WidgetProps';
import { ActionButtons } from './ActionButtons';
import { getIsBackgroundDark } from './backgrounds';
import { SimpleBannerContainer } from './SimpleBannerContainer';
import { StyleBackground } from './StyleBackground';

/** A text and buttons on a colour or picture. */
export function SimpleBannerWidget({ widget }: WidgetProps<WidgetOf<'simple-banner-widget'>>) {
  const { action_buttons: buttons, background, content, spacing } = widget.params;
  const { padding, widget_width: width } = spacing;
  return (
    <SimpleBannerContainer
      widgetType={widget.widget_type}
      paddingRect={{ top: padding, right: padding, bottom: padding, left: padding }}
      bannerWidth={width}
    >
      <StyleBackground background={background} />
      <WidgetDocument document={content} isDarkTheme={getIsBackgroundDark(background)} />
      <ActionButtons {...buttons} />
    </SimpleBannerContainer>
  );
}
