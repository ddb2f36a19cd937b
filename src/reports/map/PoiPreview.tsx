/*
 * Fills the Preview panel for a place that belongs to the map and not to a record. No onPress is
 * passed, so the title stays plain text.
 */
import type { MapPoint } from '@/platform/PlacesMap.types';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { Preview } from './Preview';

export interface PointOfInterest {
  title: string;
  address: string;
  location: MapPoint;
}

interface Props {
  poi: PointOfInterest;
  /**
   * Both arguments are numbers, so the compiler does not notice if latitude and longitude are
   * swapped.
   */
  onDirection: (latitude: number, longitude: number) => void;
}

/** Describes the selected place of the map itself. */
export function PoiPreview({ poi: { title, address, location }, onDirection }: Props) {
  const { lightGray } = useTheme().currentTheme.colors.texts;
  return (
    <Preview title={title} onDirection={() => onDirection(location.latitude, location.longitude)}>
      <SmallFont testID="poi-address" style={{ color: lightGray }}>
        {address}
      </SmallFont>
    </Preview>
  );
}
