/*
 * Lays out a picture together with a text and buttons over a background, inside the container that
 * simple banners use. Tablets follow the layout and shares that the widget sets, while phones
 * stack the picture above the content. The background also decides whether the text is rendered
 * for a dark surface.
 */
import { StyleSheet, View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { WidgetDocument } from '../../WidgetDocument';
import type { WidgetProps } from '../../WidgetProps';
import { ActionButtons } from './ActionButtons';
import { getIsBackgroundDark } from './backgrounds';
import { HeroImage } from './HeroImage';
import { SimpleBannerContainer } from './SimpleBannerContainer';
import { StyleBackground } from './StyleBackground';

/**
 * The image_ names are the values of the layout setting and are looked up by it. The picture comes
 * first in the tree in each layout; row-reverse alone moves it to the right.
 */
const styles = StyleSheet.create({
  image_left: { flexDirection: 'row' },
  image_right: { flexDirection: 'row-reverse' },
  image_above: { flexDirection: 'column' },
  onPhone: { gap: 30 },
  onTablet: { gap: 50, alignItems: 'center' },
  picture: { alignItems: 'center' },
  content: { gap: 16 },
});

/** The shares of the row that the picture and the content take. */
const shares = { '30_70': [3, 7], '50_50': [1, 1], '70_30': [7, 3] } as const;

/** A picture beside or above a text and buttons, on a colour or another picture. */
export function HeroWidget({ widget }: WidgetProps<WidgetOf<'hero-widget'>>) {
  const { action_buttons: buttons, general, spacing, style } = widget.params;
  const isTablet = useIsTablet();
  // Phones ignore the chosen layout, even when it asks for the picture at the side.
  const layout = isTablet ? style.layout : 'image_above';
  const isAbove = layout === 'image_above';
  // "30_70" gives flex 3 and 7, so the picture gets three tenths of the width that the gap leaves.
  // Stacked, the shares are not applied, because flex would then divide the height.
  const [pictureShare, contentShare] = shares[style.spacing];
  // The background is rendered first so that it lies behind the content. The picture has a width
  // of its own only when stacked on a tablet, where it can be centred; elsewhere it fills its
  // column.
  return (
    <SimpleBannerContainer
      widgetType={widget.widget_type}
      paddingRect={spacing.paddings}
      bannerWidth={spacing.widget_width}
    >
      <StyleBackground
        background={style.background}
        colorOverlay={style.color_overlay}
        backgroundBlur={style.background_blur}
      />
      <View style={[styles[layout], isTablet ? styles.onTablet : styles.onPhone]}>
        <View style={[styles.picture, !isAbove && { flex: pictureShare }]}>
          <HeroImage image={general.image} hasOwnWidth={isTablet && isAbove} />
        </View>
        <View style={[styles.content, !isAbove && { flex: contentShare }]}>
          <WidgetDocument document={general.content} isDarkTheme={getIsBackgroundDark(style.background)} />
          <ActionButtons {...buttons} />
        </View>
      </View>
    </SimpleBannerContainer>
  );
}
