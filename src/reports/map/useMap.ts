import { type RefObject, useMemo } from 'react';
import type { FitOptions, MapPoint, MapRegion, PlacesMapHandle } from '@/platform/PlacesMap.types';

/** How much is visible around a single record, which has no extent of its own; in degrees. */
const LEAST_REACH = 0.02;

/** Moves the camera of a map; without a mounted map, nothing happens. */
export function useMap(map: RefObject<PlacesMapHandle | null>) {
  return useMemo(
    () => ({
      fitToCoordinates(points: readonly MapPoint[], options: FitOptions) {
        const { latitude = 0, longitude = 0 } = points[0] ?? {};
        const corners = [-LEAST_REACH, LEAST_REACH].map((reach) => ({
          latitude: latitude + reach,
          longitude: longitude + reach,
        }));
        map.current?.fitToCoordinates([...points, ...corners], options);
      },
      animateToRegion(region: MapRegion) {
        map.current?.animateToRegion(region);
      },
      animateCameraToCenter(center: MapPoint) {
        map.current?.animateCamera({ center });
      },
    }),
    [map],
  );
}
