/*
 * Puts banner content into a full-width row and a frame whose padding depends on the banner's
 * width mode and on whether the device is a tablet. Top and bottom padding come straight from the
 * padding scale, while left and right go through getSidePadding. The frame clips its children, so
 * a background that fills it stays within the rounded corners of a fixed banner.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WIDGET_TYPE } from '@/model/reports/WidgetTypes';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { CONTAINER_PADDING } from '../../dashboardColors';
import { CONTAINER_HORIZONTAL_PADDING, DEFAULT_INDENT } from '../../dashboardSizes';

type Padding = keyof typeof CONTAINER_PADDING;
type Side = 'top' | 'right' | 'bottom' | 'left';

interface Props {
  widgetType: string;
  paddingRect: Readonly<Record<Side, Padding>>;
  bannerWidth: 'fixed' | 'full_width';
  children: ReactNode;
}

const styles = StyleSheet.create({
  row: { width: '100%', paddingTop: DEFAULT_INDENT },
  frame: { overflow: 'hidden', gap: 16 },
  fixed: { marginHorizontal: DEFAULT_INDENT / 2, borderRadius: 12 },
  // Reaches beyond the padding of the list, to the edges of the screen.
  fullWidth: { marginHorizontal: -DEFAULT_INDENT / 2 },
});

function getSidePadding({ widgetType, bannerWidth }: Props, padding: Padding, isTablet: boolean): number {
  // On a phone the chosen padding has no effect at the sides of a fixed banner: a constant takes
  // its place.
  if (bannerWidth === 'fixed') return isTablet ? CONTAINER_PADDING[padding] : CONTAINER_HORIZONTAL_PADDING;
  // A full-width frame reaches half an indent beyond the row at either side, so its content keeps
  // a whole indent as a base. The chosen padding is added to that on tablets, except for the
  // simple banner, which stays at the base.
  const isPadded = isTablet && widgetType !== WIDGET_TYPE.simpleBannerWidget;
  return DEFAULT_INDENT + (isPadded ? CONTAINER_PADDING[padding] : 0);
}

/** The frame of banners, which takes a whole row. */
export function SimpleBannerContainer(props: Props) {
  const { paddingRect, bannerWidth, children } = props;
  const isTablet = useIsTablet();
  const padding = {
    paddingTop: CONTAINER_PADDING[paddingRect.top],
    paddingRight: getSidePadding(props, paddingRect.right, isTablet),
    paddingBottom: CONTAINER_PADDING[paddingRect.bottom],
    paddingLeft: getSidePadding(props, paddingRect.left, isTablet),
  };
  return (
    <View style={styles.row}>
      <View
        testID="banner"
        style={[styles.frame, bannerWidth === 'fixed' ? styles.fixed : styles.fullWidth, padding]}
      >
        {children}
      </View>
    </View>
  );
}
