import { defaultColor } from '@/fields/colorFormats';
import { MapCircle } from '@/platform/PlacesMap';
import type { MapPoint } from '@/platform/PlacesMap.types';
import { withAlpha } from '@/ui/theme/colors';

const fillColor = withAlpha(defaultColor, 0.4);

/** The circle around a marker or cluster; none without a radius. */
export function MapRadius({ latitude, longitude, radius }: MapPoint & { radius: number }) {
  return radius > 0 ? (
    <MapCircle center={{ latitude, longitude }} radius={radius} fillColor={fillColor} />
  ) : null;
}
